/*
 * Draws nothing itself: as soon as it is mounted it passes on to the general complaint page, with
 * the post's id and the types that mark it as an academy post.
 */
import Page from '../../../Component/Page';
import {ComplaintPlatformType, ComplaintType} from '../../../model/complaint';
import type {AcademyRoutes} from '../routes';

/** A post of the academy is reported like everything else. */
export default class ZurIvReportFindPage extends Page<AcademyRoutes['ZurIvReportFindPage']> {
  componentDidMount() {
    this.closeTo('ComplaintReportPage', {
      platformType: ComplaintPlatformType.HY_SCHOOL,
      sourceType: ComplaintType.DYNAMIC,
      sourceId: this.params.id,
    });
  }
  render() {
    return null;
  }
}

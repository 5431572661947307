/*
 * Supplies the calendar scene as a sample that counts as ready once the banner's hero has an
 * avatar.
 */
using Game.DailyCalendar;
using Tests.Screens;

namespace Tests.DailyCalendar;

public sealed class DailyCalendarSceneTests : SceneTests
{
    public override IEnumerable<Sample> Samples =>
        [new(DailyCalendarScene.Name) { Then = game => game.Until(() => game.Shown<DailyCalendarHeroBannerView>()?.hero.Avatar is not null, "the hero").Settled() }];
}

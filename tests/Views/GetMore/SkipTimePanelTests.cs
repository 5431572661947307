/*
 * Checks which of the panel's three states shows for the time a hero still has to wait: pay with
 * diamonds, skip for free, or ready. The hero's status is set first, then Refresh makes the panel
 * read it.
 */
using Engine.Building;
using Engine.Drawing;
using Game.Avatars;
using Game.Avatars.Slots;
using Game.Characters;
using Game.Spare;
using Infrastructure.Clocks;
using Tests.Screens;
using Xunit;

namespace Tests.GetMore;

public sealed class SkipTimePanelTests : GameWithContent
{
    /// <summary>
    /// The status began one second ago. Of 400 seconds 399 remain, above the free 300, so skipping
    /// costs. Of 290 remain 289, which is free. The tutorial makes even 399 free, and 0 seconds
    /// means ready.
    /// </summary>
    [Theory]
    [InlineData(400, false, true, false)]
    [InlineData(290, false, false, true)]
    [InlineData(400, true, false, true)]
    [InlineData(0, false, false, false)]
    public void The_last_minutes_are_free_and_so_is_every_lesson(int seconds, bool isTutorial, bool costs, bool isFree)
    {
        var hero = Samples.Party[0];
        var page = game.Host.Scene.Root.Child("Page").Fill().OnCanvas(SortingLayer.UI, order: 498);
        var slot = page.Child("Feet").Bottom(0, 0, y: 300).Add(new LoadCharacterAvatar());
        game.Host.Run(() => slot.LoadFromPool(default, game.Kingdom.Get<IHeroesMemoryPool>(), hero.BaseId, nameof(SkipTimePanelTests), hero));
        var panel = SkipTimePanel.Build(page, slot);
        ICharacter? skipped = null;
        panel.onSkipPressed += one => skipped = one;

        (hero.StatusStartTime, hero.StatusCostSeconds) = (GameClock.Current.Now.AddSeconds(-1).toTimestamp(), seconds);
        panel.Refresh(isTutorial, freeTime: 300);
        game.Host.Run(seconds: .1);

        Assert.Equal((costs, isFree, seconds == 0), (panel.SkipDiamondsButton.Object.ActiveSelf, panel.SkipFreeButton.Object.ActiveSelf, panel.ReadyText.Object.ActiveSelf));
        // Only the paid button is clicked. In the other cases the callback must not have run, so
        // skipped stays null.
        if (costs) panel.SkipDiamondsButton.Click();
        Assert.Equal(costs ? hero : null, skipped);
        if (costs) game.SavePicture("SkipTimePanel");
    }
}

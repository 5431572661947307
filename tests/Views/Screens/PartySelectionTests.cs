/*
 * Plays the party selection by touch: heroes are chosen and removed in the list or on the stage,
 * the list is filtered, and it is scrolled. Open shows the screen with its candidates, and the
 * tests then compare the party, the visible cells and the standing avatars, which are read afresh
 * from the screen each time. Avatars appear later than the choice, so a test waits for them before
 * it touches or draws one.
 */
using Game;
using Game.Avatars;
using Game.Characters;
using Game.Heroes.Lists;
using Game.PreBattle;
using Xunit;

namespace Tests.Screens;

public sealed class PartySelectionTests : IDisposable
{
    static readonly string[] heroes =
    [
        "redtide", "seraphine", "hrolf", "aldric", "azhul", "kaya", "ambrose", "zizra",
        "bertha", "vesper", "morwen", "lioba", "ukko", "snikkit", "robin", "pip",
    ];
    readonly StartedGame started = new();

    PlayedGame Game => started.Game;
    PartySelectionScreen Screen => Game.Shown<PartySelectionScreen>()!;
    IEnumerable<string> Party => Screen.SelectedCharacters.Select(hero => hero.CharClass);
    /// <summary>
    /// Only cells in view count, so the result changes with scrolling.
    /// </summary>
    IEnumerable<string> Listed => Screen.heroList.VisibleCells.Select(cell => cell.Character!.CharClass);
    IEnumerable<string> Standing => Screen.Object.GetAll<AvatarAnimationParams>(includeInactive: false).Select(avatar => avatar.Template.Name);

    public void Dispose() => started.Dispose();

    [Fact]
    public void A_touch_puts_a_hero_into_the_party_and_takes_him_out()
    {
        // Starts with four of the sixteen heroes; the party takes five, as the touches below show.
        Open([.. Samples.Party.Where(hero => heroes.Contains(hero.CharClass))], "aldric", "seraphine", "kaya", "ambrose");
        WaitForAvatars();
        Game.SavePicture("PartySelection");
        Assert.Equal(Party.Order(), Listed.Take(4).Order());

        Touch("redtide");                 // comes along
        Touch("azhul");                   // is locked
        Touch("seraphine");               // goes
        Touch("hrolf");                   // comes along
        Touch("zizra");                   // finds no place
        WaitForAvatars();
        // Ambrose is third after Seraphine has gone, so he stands at index 2: 75 + 2 * 109 = 293.
        Game.Click(75 + 2 * 109, 1170);   // Ambrose goes, touched where he stands
        Assert.Equal(["aldric", "kaya", "redtide", "hrolf"], Party);
        WaitForAvatars();

        Game.Click(183, 140);             // Wisdom only, behind the party
        Assert.Contains("ambrose", Listed);
        // The four party members keep their place at the front whatever their class, so the filter
        // is checked from the fifth cell on.
        Assert.All(Screen.heroList.VisibleCells.Skip(4), cell => Assert.Equal(CharacterClasses.Wisdom, cell.Character!.ClassId));
        Assert.Empty(Game.Host.Errors);
    }

    [Fact]
    public void The_list_scrolls_and_a_scroll_is_no_click()
    {
        Open(Samples.Party);
        var (host, first) = (Game.Host, Listed.First());
        // Goes down on a cell and up 194 units higher. Had this counted as a click, the party
        // would not be empty.
        host.Touches.Down(100, 680);
        host.Touches.Move(100, 486);
        host.Run(seconds: .1);
        host.Touches.Up(100, 486);
        host.Run(seconds: .1);
        Assert.Empty(Party);

        host.Touches.Turn(360, 500, 2000);
        host.Run(seconds: 1);
        Assert.DoesNotContain(first, Listed);
        Game.Click(183, 140);             // Wisdom only: the list is short now, and starts at its top again
        Game.Click(100, 280);
        Assert.Equal(Listed.Take(1), Party);
    }

    /// <summary>
    /// Chosen heroes and the locked Azhul must be among the candidates, or Find throws.
    /// </summary>
    void Open(ICharacter[] candidates, params string[] chosen)
    {
        Game.Show(new PartySelectionPayload(candidates, [.. chosen.Select(Find)]) { Locked = [Find("azhul")] });

        ICharacter Find(string name) => candidates.First(hero => hero.CharClass == name);
    }

    /// <summary>
    /// Finds the hero among the visible cells only; one that is scrolled out of view makes First
    /// throw.
    /// </summary>
    void Touch(string hero) => ((AllHeroesCell)Screen.heroList.VisibleCells.First(cell => cell.Character!.CharClass == hero)).Cell.Button.Click();

    void WaitForAvatars() => started.RunUntil(() =>
    {
        // Gives other threads time to finish the avatars. The order must match the party too, not
        // just the names.
        Thread.Sleep(1);
        return Standing.SequenceEqual(Party);
    });
}

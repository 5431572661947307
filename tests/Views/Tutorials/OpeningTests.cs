/*
 * Sends a simulated newcomer through the whole beginning of the game, once for each pairing of
 * language and window shape, and then checks what he owns and has learned. PlayTo moves him from
 * section to section, while RowSeen adds a picture to the sheet, which is sized for one picture
 * per section.
 */
using Game.Campaign;
using Game.Players;
using Game.Rewards.Items;
using Game.Summons;
using Game.Tutorials;
using Infrastructure.Localization;
using Tests.Screens;
using Tests.Shell;
using Xunit;

namespace Tests.Tutorials;

/// Plays the first quarter of an hour like a new player who only follows what the game shows.
public sealed class OpeningTests : IDisposable
{
    static readonly string[] friends = ["aldric", "pip", "lioba", "bertha", "robin"];
    readonly Computer pc = new();

    public void Dispose() => pc.Dispose();

    [Theory]
    [InlineData(GameLanguages.English, 9 / 16f, true)]
    [InlineData(GameLanguages.German, 16 / 9f, false)]
    [InlineData(GameLanguages.French, .7f, false)]
    public void A_stranger_who_clicks_at_the_fingertip_is_led_from_the_first_night_to_the_first_evening(GameLanguages language, float aspect, bool fallsInEachRow)
    {
        using var texts = Texts.Replace(language);
        pc.Start(hasPrologue: true).Host.Stage.Resize(aspect);
        using var sheet = new SceneSheet(pc.Game.Host.Stage, Stranger.Rows.Length, $"Opening-{language}");
        var unknownHero = new Stranger(pc) { IsHasty = true, FallsInEachRow = fallsInEachRow };
        unknownHero.RowSeen += _ => sheet.Add(pc.Game.Host.Stage);

        // He starts in the first row, so only the 13 later ones are goals. PlayTo returns false
        // once a single section has taken more than 900 seconds of play, and the message then
        // lists his last 30 actions.
        foreach (var row in Stranger.Rows.Skip(1))
        {
            Assert.True(unknownHero.PlayTo(row), $"{unknownHero.Row} doesn't lead to {row}:\n{unknownHero.Diary}\n{string.Join('\n', pc.Game.Host.StageInspector.TapTargets)}");
            Assert.Empty(pc.Game.Host.Errors);
        }

        // the remaining brew is the reward of his second level
        var player = pc.Player!;
        // Both sides are sorted, so the order of joining is free, but a missing or doubled friend
        // fails.
        Assert.Equal(friends.Order(), player.AllCharacters.Select(hero => hero.BaseData.CharClass).Order());
        Assert.Equal(1, player.itemAmount(PurchaseableItemTypes.Collectible, SummonCurrency.COMMON.ToItemId()));
        Assert.All((TutorialType[])[TutorialType.BattleStage1, TutorialType.BattleStage4, TutorialType.FirstStage],
            lesson => Assert.True(pc.Get<IGameProgressManager>().DidCompleteTutorial(lesson), $"{lesson}"));
    }
}

/*
 * Fights the same battle in different ways and compares the stories, which consist of the log, the
 * result and the number of turns. One test compares a battle without a screen with watched and
 * quick ones. The other taps through a battle, saves its end and lets the recorded decisions play
 * again in a new game. Each fight gets its own StartedGame, so that nothing carries over between
 * them.
 */
using Game.Battles;
using Game.Battles.Automation;
using Game.Battles.Board;
using Game.Battles.Flow;
using Game.Battles.Hud;
using Game.Battles.Saves;
using Game.Characters;
using Game.StaticData;
using Game.Widgets.Toggles;
using Infrastructure.Clocks;
using Infrastructure.Wiring;
using Tests.Screens;
using Xunit;

namespace Tests.Battles;

/// Checks that the screen shows the results of the rules, and never decides anything itself.
public class OneTruthTests
{
    static readonly string[] party = ["aldric", "pip", "lioba", "morwen", "vesper"];

    [Theory]
    [InlineData("1-12", 1)]
    [InlineData("3-12", 2)]
    public void Watched_skipped_or_unseen_a_battle_ends_the_same(string stage, int seed)
    {
        // The fight without a screen is the measure for both shown ones.
        var unseen = Unseen(stage, seed);
        Assert.Equal(unseen, Shown(quick: false));
        Assert.Equal(unseen, Shown(quick: true));

        string Shown(bool quick)
        {
            var game = new StartedGame();
            var order = Order(game, stage, seed, auto: true);
            order.IsQuickBattle = quick;
            using var battle = new ShownBattle(game, _ => order);
            battle.RunToEnd();
            return Story(battle.Battle);
        }
    }

    /// The player also selects and deselects heroes, looks at enemies and tiles, and previews damage.
    [Fact]
    public void What_was_tapped_on_the_board_comes_to_the_same_end_without_it()
    {
        // The fixed seed makes the finger choose by the same sequence of numbers in each run.
        var (game, finger) = (new StartedGame(), new Random(5));
        var shown = new ShownBattle(game, _ => Order(game, "2-5", seed: 4, auto: false));
        // The offered tiles are a live collection, so each tap sees what is offered at that
        // moment.
        var (offers, visuals) = (shown.Services.Get<BattleUIState>().HighlightPerTile, shown.Services.Get<BattleMapVisuals>());
        var abilities = shown.Services.Get<BattleScreenVisuals>().battleUI.abilitySelectionPanel.abilityItems;
        game.Get<ITimeScaler>().Set(3);
        for (var taps = 0; shown.Info.result == BattleInfoResult.NotSet; taps++)
        {
            // After 150 taps the automatic battle is switched on, so that the fight comes to an
            // end. Before that, about one tap in six goes to one of the first two abilities and
            // the others to an offered tile.
            if (taps == 150) shown.Game.Click(shown.Game.Shown<AutoBattleToggleButtonView>()!);
            else if (finger.Next(6) == 0) shown.Game.Click(abilities[finger.Next(2)]);
            else
            {
                // With no offers, Next(0) gives 0 and the missing element becomes tile (0, 0), so
                // the tap goes there instead of throwing.
                var point = visuals.PointOf(offers.Keys.ElementAtOrDefault(finger.Next(offers.Count)));
                shown.Game.Click(point.X, point.Y);
            }
            shown.RunUntil(() => offers.Count > 0 || shown.Info.result != BattleInfoResult.NotSet);
        }
        // Story and save are both taken before the battle is disposed.
        var story = Story(shown.Battle);
        var save = shown.Services.Get<BattleEngine>().SaveBattle();
        shown.Dispose();

        Assert.Equal(story, Restored(BattleSave.Read(save)));
    }

    /// In another game, which doesn't have the party.
    static string Restored(BattleSave save)
    {
        using var game = new StartedGame();
        var battle = game.Get<Container>().Create<BattleRestorer>().Restore(save);
        // The decisions in the save take the place of the player, and the engine runs to the end
        // before the story is read.
        game.Game.Host.Run(() => new BattleEngine(battle, new() { Automated = new AutomatedBattlePlayerActionManager(battle, save.Decisions) }).Run());
        return Story(battle);
    }

    static string Unseen(string stage, int seed)
    {
        using var game = new StartedGame();
        return Story(game.FightUnseen(Order(game, stage, seed, auto: true)));
    }

    static BattleInfo Order(StartedGame game, string stage, int seed, bool auto)
    {
        var order = game.Order(stage, party, auto, seed: seed);
        // The party always gets the first dragon of the static data, owned by the local player, so
        // that dragons take part in the comparison too.
        var dragon = DataLoader.gamesStaticData.CharactersBaseData.InitializedCharactersBaseDatas.First(known => known.IsDragon);
        order.localPlayer!.Dragon = game.Get<ICharacterFactory>().CreateWithBaseInitials(dragon.id, order.localPlayer);
        return order;
    }

    /// <summary>
    /// As one text, so a single different log entry is enough to tell two battles apart.
    /// </summary>
    static string Story(BattleEngineUtils battle) => $"{battle.Log.GetLog()}\n{battle.BattleInfo.result} in {battle.BattleInfo.completionStats.turnsTaken}";
}

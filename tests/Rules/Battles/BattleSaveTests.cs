/*
 * Checks that a battle can be continued from its record of decisions. The first test lets Saver
 * write the save as text in mid-battle, reads it back and hands its decisions to a new automated
 * player; the second compares two tellings of one seed.
 */
using Game.Battles.Automation;
using Game.Battles.Control;
using Game.Battles.Flow;
using Game.Battles.Saves;
using Game.StaticData;
using Xunit;

namespace Tests.Battles;

public class BattleSaveTests
{
    [Fact]
    public void A_battle_goes_on_from_any_moment_and_ends_the_same() => RandomBattle.ForSeeds(40, seed =>
    {
        using var content = DataLoader.Replace(new RandomHeroes(seed).Content);
        string? save = null;
        // Saves after 0 to 29 decisions; a battle that ends sooner leaves save null and is not
        // compared.
        var whole = RandomBattle.Tell(seed, battle => new Saver(battle, new AutomatedBattlePlayerActionManager(battle), after: new Random(seed).Next(30), text => save = text));
        if (save != null) Assert.Equal(whole, RandomBattle.Tell(seed, battle => new AutomatedBattlePlayerActionManager(battle, BattleSave.Read(save).Decisions)));
    });

    /// Uses random decisions, unlike the auto-battle. The last three seeds use a modifier both as a factor and as a sum.
    [Fact]
    public void What_others_decided_can_be_done_again()
    {
        int[] seeds = [.. Enumerable.Range(0, 40), 455, 772, 1050];
        RandomBattle.ForSeeds(seeds.Length, i =>
        {
            var (story, again) = RandomBattle.TellTwice(seeds[i]);
            Assert.Equal(story, again);
        });
    }

    sealed class Saver(BattleEngineUtils battle, IBattlePlayerActionManager player, int after, Action<string> save) : IBattlePlayerActionManager
    {
        public bool IsAutomated => true;
        public bool HasForcedCharacterTurn => player.HasForcedCharacterTurn;
        public void OnTurnStarted() => player.OnTurnStarted();

        public ValueTask<BattlePlayerAbilityInput> GetPlayerAction(CancellationToken cancellationToken)
        {
            // Saved before the inner player is asked, so the save holds just the decisions already
            // made, and the replay has to make this one itself.
            if (battle.Decisions.Count == after) save(BattleSave.Of(battle).ToString());
            return player.GetPlayerAction(cancellationToken);
        }
    }
}

using Game.Battles;
using Game.Battles.Automation;
using Game.Battles.Control;
using Game.Battles.Flow;
using Game.Battles.Saves;
using Game.Characters;
using Game.StaticData;
using Infrastructure.Chance;
using Xunit;

namespace Tests.Battles;

/// Battles of random heroes that check the rules after each decision.
public static class RandomBattle
{
    /// Limits the number of threads. Otherwise other tests would wait too long for their pictures, which are drawn in the same pool.
    public static void ForSeeds(int count, Action<int> battle) => Parallel.For(0, count, new() { MaxDegreeOfParallelism = 3 }, battle);

    public static void Fight(int seed)
    {
        var (heroes, dice) = (new RandomHeroes(seed), new CountedDice(seed));
        using var content = DataLoader.Replace(heroes.Content);
        var battle = heroes.Gather(dice);
        using var engine = new BattleEngine(battle, new() { Automated = new Witness(battle, dice, seed) });
        engine.Run().GetAwaiter().GetResult();
        Assert.NotEqual(BattleInfoResult.NotSet, battle.BattleInfo.result);
    }

    /// Stops the battle at a decision, and calls `look` with the character who has to act.
    public static void Interrupt(int seed, Action<BattleEngineUtils, ICharacter> look)
    {
        var heroes = new RandomHeroes(seed);
        using var content = DataLoader.Replace(heroes.Content);
        var battle = heroes.Gather(new DefaultGameRandom(seed));
        using var stop = new CancellationTokenSource();
        using var engine = new BattleEngine(battle, new() { Automated = new RecklessPlayer(battle, seed, stop, after: seed % 30) });
        if (engine.Run(stop.Token).IsCanceled) look(battle, battle.BattleState.ActingTeamTurnCharacters[0]);
        else Assert.NotEqual(BattleInfoResult.BackendError, battle.BattleInfo.result);
    }

    /// The logs of a battle with random decisions, and of its repetition from the saved decisions.
    public static (string Story, string Again) TellTwice(int seed)
    {
        using var content = DataLoader.Replace(new RandomHeroes(seed).Content);
        string? save = null;
        var story = Tell(seed, battle => new RecklessPlayer(battle, seed), engine => save = engine.SaveBattle());
        return (story, Tell(seed, battle => new AutomatedBattlePlayerActionManager(battle, BattleSave.Read(save!).Decisions)));
    }

    /// Requires the content of its heroes.
    public static string Tell(int seed, Func<BattleEngineUtils, IBattlePlayerActionManager> player, Action<BattleEngine>? look = null)
    {
        var battle = new RandomHeroes(seed).Gather(new DefaultGameRandom(seed));
        using var engine = new BattleEngine(battle, new() { Automated = player(battle) });
        engine.Run().GetAwaiter().GetResult();
        look?.Invoke(engine);
        return $"{battle.BattleInfo.result}\n{battle.Log.GetLog()}";
    }

    sealed class CountedDice(int seed) : IGameRandom
    {
        readonly DefaultGameRandom dice = new(seed);

        public int Draws { get; private set; }

        public double NextDouble()
        {
            Draws++;
            return dice.NextDouble();
        }

        public int Next(int minValue, int maxValue)
        {
            Draws++;
            return dice.Next(minValue, maxValue);
        }
    }

    /// Checks the board before each decision, and that making the decision hasn't changed it.
    sealed class Witness(BattleEngineUtils battle, CountedDice dice, int seed) : IBattlePlayerActionManager
    {
        readonly RecklessPlayer player = new(battle, seed);

        public bool IsAutomated => true;
        public bool HasForcedCharacterTurn => player.HasForcedCharacterTurn;
        public void OnTurnStarted() => player.OnTurnStarted();

        public ValueTask<BattlePlayerAbilityInput> GetPlayerAction(CancellationToken cancellationToken)
        {
            Board.CheckPlaces(battle);
            var before = Describe();
            var action = player.GetPlayerAction(cancellationToken);
            Assert.Equal(before, Describe());
            return action;
        }

        string Describe() => $"{dice.Draws} " + string.Join('\n', battle.BattleState.TurnSafeCharacters.Select(character => $"{character.DisplayName} {character.CurrHealth} {character.CurrShields} "
            + string.Join(',', character.ContextData.CharacterStatuses.Select(status => $"{status.DisplayName} {status.Sources.Count}"))
            + string.Join(',', character.ContextData.AllCharacterAbilities.Select(ability => $"{ability.CurrentCooldown} {ability.TriggersCount}"))));
    }
}

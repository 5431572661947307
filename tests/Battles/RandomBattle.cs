/*
 * Runs a whole automated battle between ten heroes generated from a seed. The engine asks the
 * witness for each decision; the witness checks the board, hands the question to the usual
 * automated player and compares the battle's description before and after. The dice are shared by
 * battle and witness, so a draw made while thinking shows up as a difference. The seed determines
 * both heroes and dice.
 */
using Game.Battles;
using Game.Battles.Control;
using Game.Battles.Map;
using Game.Characters;
using Game.StaticData;
using Infrastructure.Chance;
using Xunit;

namespace Tests.Battles;

/// A battle of random heroes that is watched: nothing may break the rules.
public static class RandomBattle
{
    static readonly BattleMapData map = new BattleMapText("random", new Dictionary<string, BattleTileObjectConfig> { ["mud"] = new() { doesStopMovement = true } }, []).Read("""
        ..e..e..e
        ...e..e..
        .#..~..^.
        ...^^..#.
        ..#....~.
        ..f..f...
        f..f..f..
        """);

    public static void Fight(int seed)
    {
        using var content = DataLoader.Replace(new GameStaticDataContainer { CharactersBaseData = new(new RandomHeroes(seed).Definitions) });
        var fighters = Enumerable.Range(1, 10).Select(id => new Character(new CharacterData(id, 1, 1, 0), CharacterServices.None)).ToArray();
        var dice = new CountedDice(seed);
        // The first five heroes, ids 1 to 5, are the party, and ids 6 to 10 make up a single group
        // of enemies.
        var battle = new BattleEngineUtils(new BattleInfo(fighters[..5], [fighters[5..]]) { IsQuickBattle = true }, map, dice);
        using var engine = new BattleEngine(battle, new() { Automated = new Witness(battle, dice) });
        // Blocks until the battle is over, so a failed check reaches the caller, and Parallel.For,
        // which takes a plain action, really waits for the end.
        engine.Run().GetAwaiter().GetResult();
        Assert.NotEqual(BattleInfoResult.NotSet, battle.BattleInfo.result);
    }

    /// <summary>
    /// Counts the draws, since a draw leaves no other trace that could be compared, yet shifts
    /// every later roll.
    /// </summary>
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

    /// Looks at the board before each decision, and whether thinking has changed it.
    sealed class Witness(BattleEngineUtils battle, CountedDice dice) : IBattlePlayerActionManager
    {
        readonly IBattlePlayerActionManager player = BattleControllers.BothAutomated(battle).Automated;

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

        /// <summary>
        /// Only what is written into this text is guarded against changes by thinking. New state of
        /// a battle has to be added here to be covered.
        /// </summary>
        string Describe() => $"{dice.Draws} " + string.Join('\n', battle.BattleState.TurnSafeCharacters.Select(character => $"{character.DisplayName} {character.CurrHealth} {character.CurrShields} "
            + string.Join(',', character.ContextData.CharacterStatuses.Select(status => $"{status.DisplayName} {status.Sources.Count}"))
            + string.Join(',', character.ContextData.AllCharacterAbilities.Select(ability => $"{ability.CurrentCooldown} {ability.TriggersCount}"))));
    }
}

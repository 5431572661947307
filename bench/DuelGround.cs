/*
 * Lets two parties fight a whole battle without a screen, as the base for benchmarks that compare
 * heroes or equipment. A subclass builds both players with Side, picks a map with DrawBoard and
 * passes them to Fight, which returns the finished battle. Characters, players and starting
 * statuses come from one household, which lives until Dispose.
 */
using Game.Artifacts;
using Game.Battles;
using Game.Battles.Flow;
using Game.Battles.States;
using Game.Characters;
using Game.Characters.Definitions;
using Game.Players;
using Game.StaticData;
using Infrastructure.Chance;
using Tests.Artifacts;
using Tests.Players;
using Tests.Saves;

/// A battlefield for simulated battles between two parties.
abstract class DuelGround(GameStaticDataContainer content) : IDisposable
{
    /// Maps with a single wave on which neither side has an advantage.
    static readonly string[] boards = ["fort-faith", "fort-force", "fort-valor", "fort-wisdom"];

    readonly Household home = new(new FakeDisk(), content: content);

    protected GameStaticDataContainer Content { get; } = content;
    protected ICharacterFactory Characters => home.Get<ICharacterFactory>();

    public void Dispose() => home.Dispose();

    protected static string DrawBoard(Random random) => boards[random.Next(boards.Length)];

    protected BattleEngineUtils Fight(Player here, Player there, string boardKey, int seed)
    {
        // The other player's party is the only wave of enemies.
        var info = new BattleInfo(here, there) { enemyCharactersPerWave = [there.Party], IsQuickBattle = true };
        var battle = new BattleEngineUtils(info, Content.BattleMaps[boardKey], new DefaultGameRandom(seed))
        {
            CharacterFactory = Characters,
            StartingStatuses = home.Get<IReadOnlyList<IStartingStatusSource>>(),
        };
        BattleEngine.SimulateToEnd(battle);
        return battle;
    }

    /// Creates a side for a battle. Ranged heroes are placed at the back.
    protected Player Side(IEnumerable<CharacterBaseData> party, Func<CharacterBaseData, CharacterData> grown, Outfit outfit, Func<CharacterBaseData, ArtifactSetData?> setOf)
    {
        // False sorts before true and the sort is stable: ranges 3, 1, 2 become 1, 3, 2.
        var player = home.Get<IPlayerFactory>().Create(party.OrderBy(hero => hero.AbilityRange > 1).Select(hero => Characters.CreateCharacter(grown(hero), null)), 0, null);
        foreach (var hero in player.Party)
        {
            outfit.PutOn(hero, player, setOf(hero.BaseData));
            // Must follow the outfit, which can change the maximum health; otherwise a hero could
            // start the battle wounded.
            hero.CurrHealth = hero.MaxHealth;
        }
        return player;
    }
}

using Game.Artifacts;
using Game.Battles;
using Game.Battles.Control;
using Game.Battles.Flow;
using Game.Battles.States;
using Game.Characters;
using Game.Characters.Definitions;
using Game.Characters.Growth;
using Game.Players;
using Game.StaticData;
using Infrastructure.Chance;
using Tests.Artifacts;
using Tests.Players;
using Tests.Saves;

/// Measures a set: five heroes fight against themselves on auto, all in the same pieces, and one of them has its bonus.
sealed class SetDuels : IDisposable
{
    /// As heroes are who wear such pieces.
    const int Level = 113, Ascension = 4;

    static readonly Outfit outfit = new(Rank: 4, Level: 12);

    /// One wave each, and nobody has the better ground.
    static readonly string[] boards = ["fort-faith", "fort-force", "fort-valor", "fort-wisdom"];

    readonly GameStaticDataContainer content;
    readonly Household home;
    readonly ICharacterFactory characters;
    readonly IPlayerFactory players;
    readonly CharacterBaseData[] heroes;

    public SetDuels(GameStaticDataContainer content)
    {
        this.content = content;
        home = new(new FakeDisk(), content: content);
        (characters, players) = (home.Get<ICharacterFactory>(), home.Get<IPlayerFactory>());
        heroes = [.. content.CharactersBaseData.InitializedCharactersBaseDatas.Where(hero => hero.type == CharacterTypes.CharacterTypeHero).OrderBy(hero => hero.id)];
    }

    public (int Won, int Seen) Measure(ArtifactSetData set, int battles)
    {
        var (won, seen) = (0, 0);
        var meant = heroes.Where(hero => set.Roles.Contains(hero.Role)).ToArray();
        for (var i = 0; i < battles; i += 2)
        {
            var dice = new Random(set.Id * 1009 + i);
            var wearer = meant[dice.Next(meant.Length)];
            var companions = heroes.Where(hero => hero != wearer).ToArray();
            dice.Shuffle(companions);
            CharacterBaseData[] party = [wearer, .. companions[..(BattleInfo.MaxPartySize - 1)]];
            var (board, seed) = (boards[dice.Next(boards.Length)], dice.Next());
            foreach (var isFirst in new[] { true, false })
            {
                var (isWon, isSeen) = Fight(set, party, isFirst, board, seed++);
                (won, seen) = (won + (isWon ? 1 : 0), seen + (isSeen ? 1 : 0));
            }
        }
        return (won, seen);
    }

    public void Dispose() => home.Dispose();

    (bool IsWon, bool IsSeen) Fight(ArtifactSetData set, CharacterBaseData[] party, bool isFirst, string board, int seed)
    {
        var (here, there) = (Side(party, isFirst ? set : null), Side(party, isFirst ? null : set));
        var info = new BattleInfo(here, there) { enemyCharactersPerWave = [there.Party], IsQuickBattle = true };
        var battle = new BattleEngineUtils(info, content.BattleMaps[board], new DefaultGameRandom(seed))
        {
            CharacterFactory = characters,
            StartingStatuses = home.Get<IReadOnlyList<IStartingStatusSource>>(),
        };
        using var engine = new BattleEngine(battle, BattleControllers.BothAutomated(battle));
        engine.Run().GetAwaiter().GetResult();
        return (info.result == BattleInfoResult.Victory == isFirst, set.BonusStatus.Trigger == null || battle.Log.GetLog().Contains($"Status triggered: {set.BonusStatus.DisplayName} on"));
    }

    /// Whoever strikes from afar stands behind.
    Player Side(CharacterBaseData[] party, ArtifactSetData? set)
    {
        var player = players.Create(party.OrderBy(hero => hero.AbilityRange > 1)
            .Select(hero => characters.CreateCharacter(new(hero.id, Level, GrowthLadders.RankForLevel(Level), Ascension), null)), 0, null);
        foreach (var hero in player.Party)
        {
            outfit.PutOn(hero, player, hero.BaseId == party[0].id ? set : null);
            hero.CurrHealth = hero.MaxHealth;
        }
        return player;
    }
}

/*
 * Lets two equal parties fight, with a set's bonus on one side only, to show what the bonus alone
 * is worth. Measure draws a party, a board and a seed for each pair of battles and changes the
 * side of the bonus within the pair. Fight builds both sides with Side and reports whether the
 * side with the bonus won and whether its effect occurred.
 */
using Game.Artifacts;
using Game.Battles;
using Game.Characters;
using Game.Characters.Definitions;
using Game.Characters.Growth;
using Game.Players;
using Game.StaticData;
using Tests.Artifacts;

/// Measures the bonus of an artifact set: the same five heroes fight each other on auto in equal artifacts, and only one side has the set's bonus.
sealed class SetDuels : DuelGround
{
    /// The level of typical heroes who wear such artifacts.
    const int Level = 113, Ascension = 4;

    static readonly Outfit outfit = new(Rank: 4, Level: 12);

    readonly CharacterBaseData[] heroes;

    /// <summary>
    /// Sorting by id keeps the seeded draws independent of the order of the content.
    /// </summary>
    public SetDuels(GameStaticDataContainer content) : base(content) =>
        heroes = [.. content.CharactersBaseData.InitializedCharactersBaseDatas.Where(hero => hero.type == CharacterTypes.CharacterTypeHero).OrderBy(hero => hero.id)];

    /// <summary>
    /// Each draw leads to two battles, so battles should be even. Changing sides cancels the
    /// advantage that one side may have. At least one hero must have a role of the set, or there is
    /// no wearer to pick.
    /// </summary>
    public (int Won, int Seen) Measure(ArtifactSetData set, int battles)
    {
        var (won, seen) = (0, 0);
        var meant = heroes.Where(hero => set.Roles.Contains(hero.Role)).ToArray();
        for (var i = 0; i < battles; i += 2)
        {
            // The seed depends only on the set and the pair (set 3, i = 10: 3037), so results
            // don't depend on which sets run at the same time.
            var random = new Random(set.Id * 1009 + i);
            var wearer = meant[random.Next(meant.Length)];
            var companions = heroes.Where(hero => hero != wearer).ToArray();
            random.Shuffle(companions);
            // The wearer must stay first, because Side gives the bonus to party[0].
            CharacterBaseData[] party = [wearer, .. companions[..(BattleInfo.MaxPartySize - 1)]];
            var (boardKey, seed) = (DrawBoard(random), random.Next());
            foreach (var isFirst in new[] { true, false })
            {
                var (isWon, isSeen) = Fight(set, party, isFirst, boardKey, seed++);
                (won, seen) = (won + (isWon ? 1 : 0), seen + (isSeen ? 1 : 0));
            }
        }
        return (won, seen);
    }

    (bool IsWon, bool IsSeen) Fight(ArtifactSetData set, CharacterBaseData[] party, bool isFirst, string boardKey, int seed)
    {
        var battle = Fight(Side(party, isFirst ? set : null), Side(party, isFirst ? null : set), boardKey, seed);
        // The result is seen from the first side. If the second side has the bonus, anything but a
        // victory of the first counts as won. A bonus without a trigger counts as seen in every
        // battle; otherwise the log must name it.
        return (battle.BattleInfo.result == BattleInfoResult.Victory == isFirst, set.BonusStatus.Trigger == null || battle.Log.GetLog().Contains($"Status triggered: {set.BonusStatus.DisplayName} on"));
    }

    /// <summary>
    /// Both sides get the same heroes, growth and outfit; a null set means no bonus for anybody.
    /// </summary>
    Player Side(CharacterBaseData[] party, ArtifactSetData? set) =>
        Side(party, hero => new(hero.id, Level, CharacterGrowthTables.RankForLevel(Level), Ascension), outfit, hero => hero.id == party[0].id ? set : null);
}

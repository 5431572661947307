using Game.Characters;
using Game.Players;
using Infrastructure.Chance;
using Infrastructure.Clocks;
using Infrastructure.Diagnostics;
using Infrastructure.Logging;

namespace Game.Arena;

/// Creates what the entries in an arena's list of opponents have in common: the battle map, the defense party and the tier.
sealed class ArenaBattleCardCompleter(ArenaRules rules, ICharacterFactory characters)
{
    /// The hero that is shown for a player without a defense party. In the raids arena, partyClass is the hero class of the tower that he should defend.
    public ICharacter CreatePlaceholderHero(CharacterClasses partyClass)
    {
        var (baseId, rank) = rules.PlaceholderHero(partyClass);
        var hero = characters.CreateCharacter(baseId, level: 1, player: null, rank, ascensionLevel: 0, shouldCacheStats: false);
        hero.Position = 0;
        return hero;
    }

    /// Makes sure that an opponent's card has a valid battle map, otherwise selects a random one. The map of a saved card may no longer exist in the content.
    public BattleCardModel Place(BattleCardModel card, bool isSaved = false)
    {
        var count = rules.MapsFor(card).Count;
        return card with { selectedMapIndex = DetermineMapIndex(isSaved && card.selectedMapIndex >= count ? -1 : card.selectedMapIndex, count) };
    }

    /// The index of the map for an arena battle: `selected` if it is valid, otherwise a random one. `count` is the number of maps.
    public static int DetermineMapIndex(int selected, int count)
    {
        if (count < 1) return 0;
        if (selected >= 0 && selected < count) return selected;
        if (selected != -1)
        {
            BugsnagWrapper.Breadcrumb($"Encountered illegal selected map index. Value: {selected}, Valid values: 0-{count - 1}.");
            VududuzLogger.LogReportedError("Encountered illegal selected map index, see breadcrumbs for more info. Proceeding");
        }
        return GameRandom.NextIntInRange(0, count - 1);
    }

    public List<ICharacter> CreateDefenseParty(IEnumerable<CharacterData> heroes, IPlayer owner) =>
        [.. heroes.Select(hero => characters.CreateCharacter(hero, owner)).OrderBy(hero => hero.Position)];

    public ICharacter? Dragon(CharacterData? dragon, IPlayer owner) => dragon is { baseId: > 0 } ? characters.CreateCharacter(dragon, owner) : null;

    public TierType TierOf(int score) => rules.Tiers.GetCurrentTierForScore(score)?.Type ?? TierType.Bronze1;

    /// The local time of a battle. The default value if it hasn't been fought.
    public static DateTime TimeOf(long timestamp) => timestamp < 1 ? default : timestamp.localTimeFromTimestamp();
}

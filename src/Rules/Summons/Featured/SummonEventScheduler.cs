using Game.Characters;
using Game.Cloud;
using Game.StaticData;
using Infrastructure.Chance;
using Infrastructure.Cloud;

namespace Game.Summons.Featured;

/// Calculates the events of summons from the schedule and the current time, so that there are always new events.
public sealed class SummonEventScheduler(FeaturedSummonSchedule schedule, ISummonDefinitions definitions, IGameStaticDataContainer content)
    : ISummonEventScheduler
{
    const long DAY = 24 * 60 * 60 * 1000;
    const string FIRST_VERSION = "1.0";

    /// The start of the first cycle of summon events: about ten years before the first players, since the system clock may be wrong by years.
    static readonly long firstDay = new DateTimeOffset(2026, 1, 5, 0, 0, 0, TimeSpan.Zero).AddDays(-130 * 28).ToUnixTimeMilliseconds();

    public bool IsKnown(int summonId, int characterId)
    {
        if (definitions.FixedSummons.FirstOrDefault(summon => summon.fixedId == summonId) is not { } summon) return true;
        var character = content.CharactersBaseData.GetCharacterBaseById(characterId);
        return character.IsSupported && (!summon.IsDragonSummon || character.IsDragon) && (!summon.isHeroPoolSummon || character.IsShardCharacter);
    }

    public string EventsBetween(long start, long end, int worldSeed)
        => BackendJsonSerializer.Write(schedule.Rounds.SelectMany(round => Events(round, start, end, worldSeed)));

    IEnumerable<FeaturedSummonEventDto> Events(SummonEventRotationConfig round, long start, long end, int worldSeed)
    {
        var (begin, length) = (firstDay + round.FirstDay * DAY, round.EveryDays * DAY);
        for (var turn = Math.Max(0, (start - begin) / length); begin + turn * length < end; turn++)
            if (begin + turn * length + round.Days * DAY > start && Event(round, turn, begin + turn * length, worldSeed) is { } planned) yield return planned;
    }

    FeaturedSummonEventDto? Event(SummonEventRotationConfig round, long turn, long start, int worldSeed)
    {
        var (planned, lap) = (round.Events[(int)(turn % round.Events.Count)], turn / round.Events.Count);
        var result = new FeaturedSummonEventDto
        {
            id = $"{round.SummonId}-{turn}",
            startTime = start,
            endTime = start + round.Days * DAY,
            summonId = round.SummonId,
            minAppVersion = FIRST_VERSION,
            eventType = planned.Type,
            categoryProbabilityMap = planned.Odds,
            saleBonus = planned.SaleBonus,
            ui = new(),
        };
        var random = new DefaultGameRandom(HashCode(worldSeed, round.SummonId));
        if (planned.Type == FeaturedSummonType.FactionBoost)
        {
            CharacterFaction[] factions = [.. Enum.GetValues<CharacterFaction>().Where(faction => faction.IsHeroesFaction())];
            factions.Shuffle(random);
            result.factionBoostData = new() { boostedFaction = factions[lap % factions.Length], boostFactor = planned.Boost };
        }
        if (planned.Type is not (FeaturedSummonType.BoostedHero or FeaturedSummonType.GuaranteedHero)) return result;

        var heroes = AvailableHeroes(round.SummonId, planned.HeroRarity);
        if (heroes.Length == 0) return null;
        heroes.Shuffle(random);
        // If a summon has several events with a hero, each of them starts at another position in the list of heroes.
        var index = round.Events.Take((int)(turn % round.Events.Count))
            .Count(other => other.Type is FeaturedSummonType.BoostedHero or FeaturedSummonType.GuaranteedHero);
        result.featuredHeroData = new()
        {
            typeId = FeaturedHeroType.Random,
            heroId = heroes[(lap + index * (heroes.Length / 2)) % heroes.Length],
            weightMultiplier = planned.Boost,
            guaranteeHeroMaxTries = planned.GuaranteedWithin,
            shouldEventContinueAfterSuccessfulSummon = planned.GoesOn,
        };
        return result;
    }

    /// The heroes of a rarity that the summon can give at any time of the year.
    int[] AvailableHeroes(int summonId, ObjectRarity rarity) =>
    [
        .. from entry in definitions.FixedSummons.First(summon => summon.fixedId == summonId).GetPossibleRewards(seasonalHeroes: null).rewardProbabilities ?? []
           let hero = content.CharactersBaseData.GetCharacterBaseById(entry.playerReward!.itemId)
           where hero.Rarity == rarity
           orderby hero.id
           select hero.id,
    ];

    /// A hash code that is the same each time the program runs.
    static int HashCode(int worldSeed, int summonId) => unchecked(worldSeed * 397 ^ summonId * 7919);
}

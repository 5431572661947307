/*
 * Turns rewards from the server into final ones by replacing the item id according to the
 * selection strategy; type, amount and var1 are passed on unchanged. ChooseAll handles a whole
 * list, Choose a single reward, which goes on to ChooseHero or ChoosePotion. Both look in the
 * history for an earlier choice of the same group first, and store a new one there, so choosing
 * has side effects on the player's data. The history also excludes heroes and potion classes that
 * were chosen recently. If nothing fits, the item id from the server is kept.
 */
using Game.Characters;
using Game.Characters.Definitions;
using Game.Players;
using Game.Rewards.Items;
using Game.StaticData;
using Infrastructure.Chance;
using Infrastructure.Logging;
using static Game.Rewards.Items.ConsumableItemSystem;
using static Game.Rewards.Personalized.SelectionStrategy;

namespace Game.Rewards.Personalized;

/// Chooses personalized rewards: the server only sends a strategy, and the result depends on the player's heroes.
public sealed class PersonalizedRewardSelector(ILocalPlayerProvider players, IMostRecentlyUsedCharactersManager recentCharacters,
    RewardSelectionHistory history)
{
    static IEnumerable<CharacterBaseData> Everybody => DataLoader.gamesStaticData.CharactersBaseData.InitializedCharactersBaseDatas;

    /// <summary>
    /// Empty without a local player: strategies for owned heroes then find no candidates, and
    /// RandomMissingHero regards every hero as missing.
    /// </summary>
    IReadOnlyList<ICharacter> Army => players.LocalPlayer?.AllCharacters ?? [];
    IEnumerable<ICharacter> Strongest => Army.OrderByDescending(hero => hero.Power);

    /// Determines the actual reward for each personalized reward from the server. Heroes are chosen first, since other rewards of the same group depend on
    /// them.
    public PlayerReward[] ChooseAll(IReadOnlyList<UnadjustedPlayerRewardDTO> rewards)
    {
        // Filled by index, so the results keep the order of the input although heroes are
        // processed first. For [potion, hero], index 1 is chosen before index 0.
        var chosen = new PlayerReward[rewards.Count];
        // False sorts before true, so heroes come first. The sort is stable, which keeps the
        // remaining order.
        foreach (var index in Enumerable.Range(0, rewards.Count).OrderBy(index => rewards[index].rewardType != RewardType.hero))
            chosen[index] = Choose(rewards[index]);
        return chosen;
    }

    /// <summary>
    /// A strategy only applies if the reward is of the matching kind, a hero or a potion item.
    /// Other combinations are logged and keep the item id that was sent.
    /// </summary>
    public PlayerReward Choose(UnadjustedPlayerRewardDTO reward) => new(reward.rewardType, reward.amount, reward.selectionStrategy switch
    {
        null or { strategy: None } => reward.itemId,
        {
            strategy: RandomHero or RandomMissingHero or RandomOwnedHero or OwnedStrongestHero
            or OwnedMostUsedHero
        } strategyConfig when reward.rewardType == RewardType.hero =>
            ChooseHero(strategyConfig, reward.itemId),
        { strategy: PotionHeroClassMatch or PotionClassByStrongestHero or RandomPotionClass } strategyConfig when IsPotionItem(reward.itemId) =>
            ChoosePotion(strategyConfig, reward.itemId),
        var strategyConfig => ReportUnexpected(strategyConfig, reward),
    }, reward.var1);

    /// <summary>
    /// Returns the group's remembered hero, otherwise picks one and remembers it together with his
    /// faction and class, which a potion of the same group may need.
    /// </summary>
    int ChooseHero(SelectionStrategyConfig strategyConfig, int fallback)
    {
        // A remembered hero is returned without checking the filters or his level again.
        if (history.Find(strategyConfig.groupId, CacheKey.Hero) is { } known) return known;
        // If the strategy finds nobody, for example because all owned heroes are at the maximum
        // level, any hero who passes the same filters will do.
        var hero = PickHero(strategyConfig.strategy, strategyConfig) ?? PickHero(RandomHero, strategyConfig);
        if (hero != null)
        {
            // Only a hero who was really picked enters the queue of recent ones; the fallback
            // doesn't.
            history.Add(hero.Rarity, hero.id);
            history.AddChoice(strategyConfig.groupId, CacheKey.HeroFaction, (int)hero.faction);
            history.AddChoice(strategyConfig.groupId, CacheKey.HeroClass, (int)hero.classId);
        }
        // The fallback is remembered, too, so that a repeated request gives the same result. No
        // class is stored for it, so a matching potion keeps its own.
        history.AddChoice(strategyConfig.groupId, CacheKey.Hero, hero?.id ?? fallback);
        return hero?.id ?? fallback;
    }

    /// <summary>
    /// Returns null if no candidate passes the filters and is absent from the recent choices of his
    /// rarity.
    /// </summary>
    CharacterBaseData? PickHero(SelectionStrategy strategy, SelectionStrategyConfig strategyConfig)
    {
        // Owned heroes are made distinct for the random choice, so that several copies of one
        // don't raise his chance. The strongest and most used ones must stay in order, since the
        // first is taken below.
        var candidates = strategy switch
        {
            RandomMissingHero => Everybody.ExceptBy(Army.Select(hero => hero.BaseId), hero => hero.id),
            RandomOwnedHero => UpgradableOf(Army.DistinctBy(hero => hero.BaseId)),
            OwnedStrongestHero => UpgradableOf(Strongest),
            OwnedMostUsedHero => recentCharacters.GetMostUsedBaseDatas()
                .ExceptBy(Army.Where(hero => hero.IsPlayerAbsoluteMaxLevel).Select(hero => hero.BaseId), hero => hero.id),
            _ => Everybody,
        };
        // Filtering before choosing means that the strongest hero is the strongest of those
        // allowed. If he was chosen recently, the next one follows.
        var allowed = candidates.Where(hero => IsAllowed(hero, strategyConfig) && !history.WasChosenRecently(hero.Rarity, hero.id)).ToList();
        if (allowed.Count == 0) return null;
        return strategy is OwnedStrongestHero or OwnedMostUsedHero ? allowed[0] : allowed[GameRandom.Next(allowed.Count)];
    }

    /// <summary>
    /// Leaves out characters at their absolute maximum level and keeps the order of the input.
    /// </summary>
    static IEnumerable<CharacterBaseData> UpgradableOf(IEnumerable<ICharacter> heroes)
        => heroes.Where(hero => !hero.IsPlayerAbsoluteMaxLevel).Select(hero => hero.BaseData);

    /// Chooses the class of a potion, and returns the item id of the potion with this class and the same strength.
    int ChoosePotion(SelectionStrategyConfig strategyConfig, int itemId)
    {
        // Relies on the hero of the group having been chosen already. Without a stored class, the
        // potion stays as sent and nothing is remembered.
        if (strategyConfig.strategy == PotionHeroClassMatch)
            return history.Find(strategyConfig.groupId, CacheKey.HeroClass) is { } heroClass ? WithClass(itemId, ((CharacterClasses)heroClass).ToPotionClass())
                : itemId;
        // Only the class is taken from the remembered potion. If that was a Lesser one of Force
        // and a Greater one is requested now, the result is a Greater one of Force.
        if (history.Find(strategyConfig.groupId, CacheKey.PotionItemId) is { } known) return WithClass(itemId, ItemIdToPotionClassAndType(known).potionClass);

        // Random classes are filtered by potion class and shuffled. Otherwise the classes follow
        // the heroes by descending power, and the filters are applied to the heroes.
        var allowed = strategyConfig.strategy == RandomPotionClass
            ? Enum.GetValues<PotionClass>().Where(potionClass => IsAllowed(potionClass, strategyConfig)).OrderBy(_ => GameRandom.Next())
            : Strongest.Where(hero => IsAllowed(hero.BaseData, strategyConfig)).Select(hero => hero.ClassId.ToPotionClass());
        // Runs at most once, for the first class that wasn't chosen recently. If there is none,
        // the item id stays as it is.
        foreach (var potionClass in allowed.Where(potionClass => !history.WasChosenRecently(potionClass)).Take(1).ToList())
        {
            history.Add(potionClass);
            itemId = WithClass(itemId, potionClass);
        }
        // Stored even if the class wasn't changed, so that later potions of the group get the same
        // class.
        history.AddChoice(strategyConfig.groupId, CacheKey.PotionItemId, itemId);
        return itemId;
    }

    /// <summary>
    /// Replaces the class in the item id and keeps the strength.
    /// </summary>
    static int WithClass(int itemId, PotionClass potionClass) => PotionClassAndTypeToItemId(ItemIdToPotionClassAndType(itemId).type, potionClass);

    /// <summary>
    /// Only characters of the hero type pass, and they must satisfy all filters. Without filters,
    /// every hero is allowed.
    /// </summary>
    static bool IsAllowed(CharacterBaseData hero, SelectionStrategyConfig strategyConfig) =>
        hero.type == CharacterTypes.CharacterTypeHero && (strategyConfig.filters ?? []).All(filter => filter.type switch
        {
            SelectionStrategyFilter.Rarity => IsListed(filter, filter.value?.rarities, hero.Rarity),
            SelectionStrategyFilter.HeroFaction => IsListed(filter, filter.value?.heroFactions, hero.faction),
            SelectionStrategyFilter.HeroId => IsListed(filter, filter.value?.ids, hero.id),
            SelectionStrategyFilter.HeroClass => IsListed(filter, filter.value?.heroClasses, hero.classId),
            _ => ReportUnsupported("hero", filter.type),
        });

    /// <summary>
    /// Filters of other types are reported and restrict nothing.
    /// </summary>
    static bool IsAllowed(PotionClass potionClass, SelectionStrategyConfig strategyConfig) =>
        (strategyConfig.filters ?? []).All(filter => filter.type == SelectionStrategyFilter.PotionClass
            ? IsListed(filter, filter.value?.potionClasses, potionClass)
            : ReportUnsupported("potion class", filter.type));

    /// True if the value is in the list of a filter that restricts which reward can be selected for the player. If the filter has no list, nothing is
    /// allowed.
    static bool IsListed<T>(StrategySelectionFilterConfig filter, IReadOnlyList<T>? allowed, T value)
    {
        if (allowed is null) VududuzLogger.LogWarning($"The {filter.type} filter of a reward has no list");
        return allowed?.Contains(value) == true;
    }

    /// Reports a filter for the choice of a random reward that this version of the game doesn't know. Always returns true, so that the filter excludes
    /// nothing.
    static bool ReportUnsupported(string kind, SelectionStrategyFilter filter)
    {
        var error = $"Unexpected - unsupported {kind} filter: {filter}";
        VududuzLogger.LogReportedErrorOnce(error, error);
        return true;
    }

    static int ReportUnexpected(SelectionStrategyConfig strategyConfig, UnadjustedPlayerRewardDTO reward)
    {
        // Separates strategies that aren't handled at all from known ones that came with an
        // unsuitable reward type. Either way, the player gets the item that was sent.
        if (strategyConfig.strategy == RandomArtifact || !Enum.IsDefined(strategyConfig.strategy))
            VududuzLogger.LogError($"Unexpected, unhandled selection strategy: {strategyConfig.strategy}");
        else VududuzLogger.LogReportedError($"Unexpected reward type '{reward.rewardType}' for strategy '{strategyConfig.strategy}'");
        return reward.itemId;
    }
}

/*
 * Finds dungeons whose possible rewards match what the player is looking for, and turns them into
 * rows that lead there. Find picks the way by the kind of item: a direct lookup for talent items,
 * a search through one or more dungeons, or a row for a whole list. Search gets the rewards from
 * LootOf, which fills the shared cache, and leaves the making of its rows to Row, while List makes
 * rows that open an overview. If nothing matches, the result holds a single null instead of being
 * empty.
 */
using Game.Campaign;
using Game.Characters;
using Game.Dungeons.List;
using Game.GetMore;
using Game.Kit.Surfaces;
using Game.QuickGo;
using Game.Ratings;
using Game.Rewards;
using Game.Rewards.Items;
using Game.Stages;
using Game.Stages.Earnings;
using Infrastructure.Localization;
using Infrastructure.Signals;

namespace Game.Dungeons.Hubs;

/// Lists where the player can get more of an item: the first dungeon or portal (a dungeon with waves of enemies) that can contain it. If many of them can,
/// lists all dungeons instead.
sealed class DungeonsGetMoreSource(
    IRovuvodeDefinitionModelProvider dungeons, IRovuvodeProgressManager progress,
    IBattleStageRewardsCalculator<RovuvodeStageData> rewards, IUnlockConditionsManager unlocks,
    DestinationNavigator destinationNavigator, ClosedDungeonUnlocker closed, IProjectContextSignalBus signals) : IGetMoreSource
{
    /// The rewards of each dungeon level on each difficulty. Cached, since there are hundreds of levels.
    readonly Dictionary<(RovuvodeStageData, SagaDifficulty), (IReadOnlyList<PlayerReward> Always, IReadOnlyList<PlayerReward> FirstTime)> loot = [];

    public IReadOnlyList<GetMoreSourceType> Types => [GetMoreSourceType.Rovuvode, GetMoreSourceType.PhantomPortal];

    /// <summary>
    /// The order of the cases matters: accessories of a certain faction are searched in that
    /// faction's dungeon, and only requests without a faction reach the list of accessory dungeons.
    /// For dragon eggs and summon tokens, Search merely tests whether a dungeon qualifies; its row
    /// is dropped in favour of a list.
    /// </summary>
    public IEnumerable<GetMoreGenericListItemViewModel?> Find(GetMoreSourceType type, GetMoreGenericViewModel viewModel) =>
    [
        (viewModel.Type, viewModel.Subject) switch
        {
            (GetMoreType.TalentItem, (CharacterRoleCategory role, _)) =>
                dungeons.GetForCharacterRoleCategory(role) is { } portal ? Row(type, UnlockItemType.PhantomTrials, portal) : null,
            (GetMoreType.Potion, (PotionClass potionClass, _)) =>
                dungeons.GetForPotionClass(potionClass) is { } dungeon && Search(viewModel, [dungeon]) is { } row
                    ? row with { Title = TitleOfAll(dungeon) } : null,
            (GetMoreType.XpTome, CharacterClasses characterClass) => Search(viewModel, [dungeons.GetForCharacterClass(characterClass)]),
            (GetMoreType.Accessories, CharacterFaction requestedFaction) =>
                Search(viewModel, [dungeons.GetByType(requestedFaction.ToRovuvodeType())], UnlockItemType.AccessoriesRovuvode),
            (GetMoreType.Accessories, _) => List(
                RovuvodeCategory.Accessories, "GetMore.ItemTitle.AccessoriesDungeons", "area-accessories", UnlockItemType.AccessoriesRovuvode),
            (GetMoreType.DragonEggs, _) => unlocks.IsUnlocked(UnlockItemType.Dragons) && Search(viewModel, OpenToday) is not null
                ? List(RovuvodeCategory.DragonFood, "GetMore.DragonFoodDungeons", "area-green-food", UnlockItemType.Rovuvode)
                : null,
            (GetMoreType.DragonTooth, _) => Search(viewModel, OpenToday),
            (GetMoreType.SummonTokens, _) =>
                Search(viewModel, All) is null ? null : List(null, "GetMore.ItemTitle.Dungeons", "area-courage", UnlockItemType.Rovuvode),
            _ => Search(viewModel, All),
        },
    ];

    IEnumerable<RovuvodeDefinitionModel> All => dungeons.GetAll(includeSeparatePlayModes: false);
    /// <summary>
    /// Filtered anew at each enumeration, so a dungeon that has closed in the meantime drops out.
    /// </summary>
    IEnumerable<RovuvodeDefinitionModel> OpenToday => All.Where(dungeon => dungeon.IsTimeFrameActive);

    /// <summary>
    /// Returns a row for the first match, going through the dungeons in the given order, then their
    /// unlocked difficulties, then their levels. OfType skips nulls, so a lookup that found no
    /// dungeon can be passed in as it is. The parameter hides the field of the same name.
    /// </summary>
    GetMoreGenericListItemViewModel? Search(GetMoreGenericViewModel viewModel,
        IEnumerable<RovuvodeDefinitionModel?> dungeons, UnlockItemType unlock = UnlockItemType.Rovuvode)
    {
        foreach (var dungeon in dungeons.OfType<RovuvodeDefinitionModel>())
            foreach (var difficulty in dungeon.Category.Difficulties.Where(difficulty => progress.IsDifficultyUnlocked(dungeon.Type, difficulty)))
                foreach (var level in dungeon.LevelDefinitions)
                {
                    var (always, firstTime) = LootOf(level.StageData, difficulty);
                    // A reward that isn't limited to the first victory leads straight to its level
                    // and difficulty.
                    if (always.Any(viewModel.IsMatchingReward)) return Row(GetMoreSourceType.Rovuvode, unlock, dungeon, difficulty, level);
                    // A first-time reward counts only until the level is completed at this
                    // difficulty. If level 3 is completed and has the item just as a first-time
                    // reward, the search goes on to level 4. The row for such a match names
                    // neither level nor difficulty.
                    if (level.GetState(difficulty) != RovuvodeLevelDefinitionModel.LevelState.Completed && firstTime.Any(viewModel.IsMatchingReward))
                        return Row(GetMoreSourceType.Rovuvode, unlock, dungeon);
                }
        return null;
    }

    (IReadOnlyList<PlayerReward> Always, IReadOnlyList<PlayerReward> FirstTime) LootOf(RovuvodeStageData stage, SagaDifficulty difficulty)
    {
        // The key includes the difficulty, since the rewards are calculated for each one
        // separately. Entries are never removed, so whatever is cached must not depend on the
        // player's progress.
        if (loot.TryGetValue((stage, difficulty), out var known)) return known;
        // Asks as if the level had not been won yet, so that the cached entry contains the
        // first-time rewards whatever the progress. Search checks completion itself. A missing
        // first-time list is stored as an empty one.
        var (always, firstTime, _) = rewards.GetPossibleRewards(stage, isFirstTime: true, difficulty, isBlitzRewardAvailable: false);
        return loot[(stage, difficulty)] = (always, firstTime ?? []);
    }

    /// <summary>
    /// The unlock type decides both the wording of the title and whether the row is locked. If no
    /// hero rating category belongs to the dungeon, the row gets the accessories icon. Without
    /// level and difficulty, the signal carries null for them.
    /// </summary>
    GetMoreGenericListItemViewModel Row(
        GetMoreSourceType type, UnlockItemType unlock, RovuvodeDefinitionModel dungeon,
        SagaDifficulty? difficulty = null, RovuvodeLevelDefinitionModel? level = null) => new(
        type, unlock switch
        {
            UnlockItemType.PhantomTrials => dungeon.DisplayName,
            UnlockItemType.AccessoriesRovuvode => TitleOfAll(dungeon),
            _ => $"{dungeon.DisplayName} {"GetMore.ItemTitle.Dungeon".Translate()}",
        },
        new IconPicture(HeroRatingCategory.All.FirstOrDefault(category => category.Dungeon == dungeon.Type)?.Icon ?? "area-accessories"),
        () => signals.TryFire(new ShowDungeonLevelsSignal(dungeon, level?.LevelIndex, difficulty)))
        {
            // A dungeon that isn't unlocked yet is still listed, but marked as locked.
            IsOptionLocked = !unlocks.IsUnlocked(unlock),
            // a closed dungeon first asks whether to open it
            Closes = closed.CanBeOpened(dungeon) ? ClosedScreensKind.Nothing : ClosedScreensKind.AllScreens,
        };

    static string TitleOfAll(RovuvodeDefinitionModel dungeon) => "GetMore.ItemTitle.DungeonsOf".Translate(("name", dungeon.DisplayName));

    /// <summary>
    /// Gives null if the navigator has no way to the category. A null category is passed for items
    /// that aren't tied to one category.
    /// </summary>
    GetMoreGenericListItemViewModel? List(RovuvodeCategory? category, string title, string icon, UnlockItemType unlock)
        => destinationNavigator.Dungeons(category) is { } navigate
        ? new(GetMoreSourceType.Rovuvode, title.Translate(), new IconPicture(icon), navigate) { IsOptionLocked = !unlocks.IsUnlocked(unlock) }
        : null;
}

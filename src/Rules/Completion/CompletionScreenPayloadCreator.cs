/*
 * Builds the payloads for received rewards and for battle results. For a battle, the title and the
 * buttons come from the first factory in the injected lists that supports the stage: a missing
 * title factory throws, while missing buttons leave the row null. A stage defeat starts as a plain
 * defeat and is then adjusted. Creating a battle's payload also changes state: it can deselect the
 * battle's booster and mark hints in the player's data as shown, so a second call for the same
 * defeat can give a different result.
 */
using Game.Ads;
using Game.Battles;
using Game.Campaign;
using Game.Characters;
using Game.Completion.Actions;
using Game.Completion.Titles;
using Game.Guides;
using Game.Players;
using Game.Rewards;
using Game.Rewards.Items;
using Infrastructure.Clocks;
using Infrastructure.Localization;

namespace Game.Completion;

/// Creates the content of the screens that show the result of a battle or received rewards. Each game mode provides its own titles and buttons; without a
/// user interface there are no buttons.
public sealed class CompletionScreenPayloadCreator(
    Lazy<IReadOnlyList<IResultTitleFactory>> titles, Lazy<IReadOnlyList<IResultButtonsFactory>> actions, ILocalPlayerProvider players, ITimeProvider clock,
    DoubleRewards doubleRewards)
    : ICompletionScreenPayloadCreator
{
    const int HOURS_BETWEEN_DEFEAT_GUIDE_NOTIFICATION = 48;

    public static CompletionScreenPayload StaticCreatePayloadForRewards(
        IReadOnlyList<PlayerReward> rewards, string? title = null, TabBarBehavior onCloseTabBarBehavior = TabBarBehavior.Show)
        => new(CompletionScreenViewState.CollectReward)
        {
            TitleAreaViewModel = new(title, CompletionScreenTitleBannerState.HideSprite),
            MainRewards = rewards,
            OnCloseTabBarBehavior = onCloseTabBarBehavior,
        };

    /// <summary>
    /// Rewards that are already doubled move from MainRewards to a labeled group with a badge, and
    /// no advertisement is requested. Otherwise TryOffer decides whether there is an offer for
    /// these rewards.
    /// </summary>
    public CompletionScreenPayload CreatePayloadForRewards(
        IReadOnlyList<PlayerReward> rewards, string? title, TabBarBehavior onCloseTabBarBehavior,
        DoubleRewardAdPlacement doubleRewardAdPlacement, bool isDoubled) => isDoubled
            ? StaticCreatePayloadForRewards([], title, onCloseTabBarBehavior) with { LabeledRewards = [Doubled(rewards)], DoubleRewardsAutoCollected = true }
            : StaticCreatePayloadForRewards(rewards, title, onCloseTabBarBehavior)
                with
            { DoubleRewardAd = doubleRewards.TryOffer(doubleRewardAdPlacement, rewards) };

    public CompletionScreenPayload CreatePayloadForMultipleSummon(
        IReadOnlyList<LabeledRewardsGroup> labeledRewards, ObjectRarity[]? premiumRarities, IReadOnlyList<int> newCharacters, bool isDragonSummon,
        MultiSummonButtonConfig? summonAgain) => new MultiSummonCompletionScreenPayload(premiumRarities ?? [], newCharacters, isDragonSummon, summonAgain)
        {
            TitleAreaViewModel = new("Summon.Summon".Translate(), CompletionScreenTitleBannerState.HideSprite),
            LabeledRewards = labeledRewards,
        };

    /// <summary>
    /// Null lists become empty ones here, because the payload copies the lists on init and can't
    /// copy null. In the explore context, the home button and the bonus indicators are hidden
    /// whatever the rewards are.
    /// </summary>
    public CompletionScreenPayload CreatePayloadStageVictory(
        BattleInfo battleInfo, CompletionScreenCharactersData charactersData, StageStars? stars, IReadOnlyList<PlayerReward>? completionRewards,
        IReadOnlyList<PlayerReward>? firstTimeOnlyRewards, IReadOnlyList<LabeledRewardsGroup>? labeledRewards, bool didPlayerLevelUp,
        BattleCompletionStats? prevTopCompletionStats) => new(CompletionScreenViewState.StageCompletion)
        {
            Battle = battleInfo,
            TopPanelState = battleInfo.CompletionTopPanelState,
            TitleAreaViewModel = TitlesOf(battleInfo).OfVictory(battleInfo, stars, prevTopCompletionStats ?? default),
            BattleStageFlowBottomActionsViewModel = ActionsOf(battleInfo)?.AfterVictory(battleInfo),
            CharactersData = charactersData,
            MainRewards = completionRewards ?? [],
            FirstTimeOnlyRewards = firstTimeOnlyRewards ?? [],
            LabeledRewards = labeledRewards ?? [],
            DidPlayerLevelUp = didPlayerLevelUp,
            ShouldShowHomeButton = !battleInfo.isExploreContext,
            ShouldShowBonusIndicators = !battleInfo.isExploreContext && HasXpOrGold(completionRewards, charactersData),
        };

    public CompletionScreenPayload CreatePayloadStageDefeat(
        BattleInfo battleInfo, CompletionScreenCharactersData charactersData, bool didPlayerLevelUp, IReadOnlyList<PlayerReward>? completionRewards,
        StageGuideDataObject? stageGuide)
    {
        var isAtHome = !battleInfo.isExploreContext;
        // Built first, because its guide payload decides below whether the upgrade tooltip may
        // appear.
        var plain = CreatePayloadPlainDefeat(battleInfo, charactersData, didPlayerLevelUp, completionRewards, stageGuide);
        // UseUpgradeHint comes last in its condition because calling it uses up the hint. In the
        // explore context, or if the guide's tooltip is shown, it isn't called and the hint
        // remains for a later defeat.
        return plain with
        {
            TopPanelState = null,
            ShouldShowHomeButton = isAtHome,
            ShouldShowUpgradeButtonIfNeeded = isAtHome,
            ShouldShowBonusIndicators = isAtHome && HasXpOrGold(completionRewards, charactersData),
            ShouldShowHeroUpgradeTooltip = isAtHome && plain.GuidePayload is not (_, ShowTooltip: true) && UseUpgradeHint(),     // only one tooltip at a time
        };
    }

    /// <summary>
    /// A guide is attached only if it is linked to a character id above 0. In a multi-battle it is
    /// attached without its tooltip, and UseGuideHint isn't called, so the waiting time for that
    /// character doesn't start.
    /// </summary>
    public CompletionScreenPayload CreatePayloadPlainDefeat(
        BattleInfo battleInfo, CompletionScreenCharactersData charactersData, bool didPlayerLevelUp, IReadOnlyList<PlayerReward>? completionRewards,
        StageGuideDataObject? stageGuide) => new(CompletionScreenViewState.StageDefeat)
        {
            Battle = battleInfo,
            TopPanelState = battleInfo.CompletionTopPanelState,
            TitleAreaViewModel = TitlesOf(battleInfo).OfDefeat(battleInfo),
            BattleStageFlowBottomActionsViewModel = ActionsOf(battleInfo)?.AfterDefeat(battleInfo),
            CharactersData = charactersData,
            MainRewards = completionRewards ?? [],
            DidPlayerLevelUp = didPlayerLevelUp,
            GuidePayload = stageGuide is { LinkedCharacterId: > 0 and var id } ? (stageGuide.GuideData, !battleInfo.IsMultiBattle && UseGuideHint(id)) : null,
        };

    /// <summary>
    /// Only adds the badge and copies the list. The amounts stay as they are, so the caller must
    /// pass rewards that are already doubled.
    /// </summary>
    public static LabeledRewardsGroup Doubled(IReadOnlyList<PlayerReward> rewards) => new(
        [.. rewards], ShouldShowFirst: true, ILabeledData.LabelType.FloatingBadge, LabelColorName: null,
        "Completion.DoubleRewards.RewardBadge.Text".Translate());

    /// <summary>
    /// A battle without stage data matches no factory and ends in the exception too, with an empty
    /// type name.
    /// </summary>
    IResultTitleFactory TitlesOf(BattleInfo battle) => titles.Value.FirstOrDefault(mode => battle.StageData is { } stage && mode.Supports(stage))
        ?? throw new ArgumentException($"No support for stage type {battle.StageData?.GetType().Name}");

    /// Returns the object that creates the buttons below the battle's result. Null if the game mode has none. Deselects a reward booster that is used up, so
    /// that the buttons don't offer it again.
    IResultButtonsFactory? ActionsOf(BattleInfo battle)
    {
        // This must happen before the factory's AfterVictory or AfterDefeat reads the battle. It
        // changes the caller's BattleInfo, not a copy.
        var booster = battle.rewardsBoosterType;
        if (booster != RewardsBoosterType.None && players.LocalPlayer!.itemAmount(PurchaseableItemTypes.RewardsBooster, booster.Id()) <= 0)
            battle.rewardsBoosterType = RewardsBoosterType.None;
        // StageData can't be null here: both callers set the title first, and TitlesOf throws if
        // there is no stage. Keep that order in their initializers.
        return actions.Value.FirstOrDefault(mode => mode.Supports(battle.StageData!));
    }

    /// <summary>
    /// True if there is a gold reward above 0 or if at least one character gained experience,
    /// normal or bonus. Without a reward list, only the experience decides.
    /// </summary>
    static bool HasXpOrGold(IReadOnlyList<PlayerReward>? rewards, CompletionScreenCharactersData characters) =>
        rewards?.Any(reward => reward is { rewardType: RewardType.gold, amount: > 0 }) == true
        || characters.RewardsPerCharacter.Values.Any(gain => gain.Xp > 0 || gain.BonusXp > 0);

    /// <summary>
    /// Returns true only the first time for a player's data, since it sets the flag that it has
    /// just read. Call it only if the tooltip will really be shown.
    /// </summary>
    bool UseUpgradeHint()
    {
        var data = players.LocalPlayer!.data;
        var isFirst = !data.didShowDefeatUpgradeHeroTooltip;
        data.didShowDefeatUpgradeHeroTooltip = true;
        return isFirst;
    }

    /// <summary>
    /// Passes the time 48 hours ago as the limit and the current time as the new entry: on
    /// Wednesday at noon, the limit is Monday at noon. The key is the character id, so guides
    /// linked to the same character share one entry. False if there is no local player.
    /// </summary>
    bool UseGuideHint(int characterId) =>
        players.LocalPlayer?.data.RecentlyNotifiedStageGuides.TryAdd($"{characterId}",
            clock.Now.AddHours(-HOURS_BETWEEN_DEFEAT_GUIDE_NOTIFICATION), clock.Now) == true;
}

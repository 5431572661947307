/*
 * Fills a guide topic with buttons for the actions listed in its data. LoadTopic stores the list,
 * and OnEnable builds a row for each action that ActionFor can turn into a navigation. A null from
 * ActionFor means that the action has no target now, and this null passes through the helpers
 * unchanged so that the row is left out.
 */
using Engine;
using Engine.Building;
using Game.Campaign;
using Game.Campaign.Locating;
using Game.Dungeons;
using Game.GetMore;
using Game.Kit.Surfaces;
using Game.QuickGo;
using Game.Rewards;
using Game.Screens;
using Game.Screens.Routing;
using Game.Shop;
using Game.Summons;
using Infrastructure.Localization;
using Infrastructure.Wiring;
using static Game.Guides.GuideActionType;

namespace Game.Guides;

/// A topic of a guide with buttons that lead to places where the player can follow its advice. Buttons for unavailable places are hidden.
public sealed class GuideTopicViewActions(GuideTopicView.Parts parts) : GuideTopicView(parts)
{
    static readonly TemplateInstantiator<QuickGoMenuOptionView> row = new(QuickGoMenuOptionView.Build);

    [Inject] readonly DestinationNavigator navigator = null!;
    [Inject] readonly MapScreensManager router = null!;
    [Inject] readonly IScreensStackManager screens = null!;
    [Inject] readonly IStageLocator stages = null!;

    IReadOnlyList<GuideActionType> actions = [];

    public static GuideTopicView Build(SceneObject root, float width) => root.Add(new GuideTopicViewActions(Parts.Build(root, width)));

    public override void LoadTopic(GuideTopicDataObject guideTopic)
    {
        base.LoadTopic(guideTopic);
        // The rows are made in OnEnable, so this list has to be stored before enabling for its
        // buttons to appear then.
        actions = guideTopic.actions;
    }

    /// Recreates the buttons that lead to other screens, since further screens may have become available.
    protected override void OnEnable()
    {
        base.OnEnable();
        // Without clearing, each enabling would add the same rows again. ActionFor runs once here
        // to decide on a row and again on the click, so the target comes from the state at that
        // moment, and a click does nothing if the target has gone by then.
        Content.Object.Clear();
        foreach (var action in actions.Where(action => ActionFor(action) is not null))
            row.Create(Content).Init(new(GoOptionType.FullCustom, $"Guide.Actions.{action}".Translate(),
                new IconPicture(IconOf(action)), () => ActionFor(action)?.Invoke(), preAction: null));
    }

    /// <summary>
    /// GetXpBoost has no case of its own and takes the default icon. Other values that are missing
    /// here would take it too, but need a case in ActionFor as well before they get a row.
    /// </summary>
    static string IconOf(GuideActionType action) => action switch
    {
        SummonHeroes => "horn",
        GetSupremeBrews => "horn-premium",
        GetValorBrews => "horn-valor",
        GetKingBrews => "horn-uncommon",
        GetDailyBrews => "horn-common",
        GetMoreGold => "gold",
        RaidArtifactsDungeons => "helmet",
        RaidCampaignStages => "battle",
        FarmXpFromCampaignStages => "xp-player",
        LevelUpHeroes => "tome",
        _ => "xp-boost",
    };

    /// <summary>
    /// Returns the navigation for an action without running it, or null for an unknown or
    /// unavailable one. Both campaign actions lead to the same next stage and differ in icon and
    /// text. If the locator finds a next place without a stage id, the campaign opens there without
    /// the stage popup.
    /// </summary>
    Action? ActionFor(GuideActionType action) => action switch
    {
        SummonHeroes => navigator.Summons(),
        GetSupremeBrews => router.GetOpenAction(new GenericGetMoreRequestedSignal(GetMoreType.SummonTokens, isInsufficientFunds: false,
            SummonCurrency.PREMIUM)),
        GetValorBrews => router.GetOpenAction(new GenericGetMoreRequestedSignal(GetMoreType.SummonTokens, isInsufficientFunds: false, SummonCurrency.VALOR)),
        GetKingBrews => router.GetOpenAction(new GenericGetMoreRequestedSignal(GetMoreType.SummonTokens, isInsufficientFunds: false, SummonCurrency.UNCOMMON)),
        GetDailyBrews => router.GetOpenAction(new GenericGetMoreRequestedSignal(GetMoreType.SummonTokens, isInsufficientFunds: false, SummonCurrency.COMMON)),
        GetMoreGold => router.GetOpenAction(new GenericGetMoreRequestedSignal(GetMoreType.Gold, isInsufficientFunds: false)),
        RaidArtifactsDungeons => AfterClosingScreens(navigator.Dungeons(RovuvodeCategory.Artifacts)),
        RaidCampaignStages or FarmXpFromCampaignStages => AfterClosingScreens(NextStageAction()),
        LevelUpHeroes => AfterClosingScreens(navigator.Altar(new(null, null))),
        GetXpBoost => router.GetOpenAction(new ShopRequestedSignal(new(rewardToFocus: RewardType.XpBoost))),
        _ => null,
    };

    /// <summary>
    /// Null is handed on instead of being wrapped, since a wrapper around it would look like an
    /// available action and get a button.
    /// </summary>
    Action? AfterClosingScreens(Action? navigate) => navigate is null ? null : () =>
    {
        // Closing comes first, because afterwards it would also take away a screen that the
        // navigation had just opened.
        screens.CloseAllScreens();
        navigate();
    };

    /// The action that leads to the next campaign stage. Null if all stages are completed.
    Action? NextStageAction() => stages.GetFirstUnlockedAndUncompletedStageId(shouldReturnSpecificStage: false) is { } next
        ? navigator.Campaign(new(next.stageId is null or "" ? CampaignSceneState.ScreenToShow.None : CampaignSceneState.ScreenToShow.StagePopup, next.stageId
            ?? "", next.episodeNumber, next.difficulty))
        : null;
}

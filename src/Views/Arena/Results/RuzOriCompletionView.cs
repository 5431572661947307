/*
 * Shows how one arena battle ended: the fighters, the change of the score, the tier's bonus and
 * the rewards. Build lays out the parts, LoadState fills them from the payload, and the collect
 * button and the background both end in Leave. The payload field is set by LoadState and read by
 * the properties, ShowBonus and Leave, so none of these can be used earlier.
 * ArenaCompletionViewSource selects this view by the payload's type.
 */
using Engine;
using Engine.Building;
using Engine.Input;
using Game.Arena.Pages;
using Game.Art;
using Game.Completion;
using Game.Completion.Actions;
using Game.Completion.Pieces;
using Game.Completion.Results;
using Game.Currencies;
using Game.Kit;
using Game.Rewards;
using Game.Stages.AfterBattle;
using Infrastructure.Signals;
using Infrastructure.Wiring;

namespace Game.Arena.Results;

/// Shows the result of an arena battle: the change of the score and the rewards.
public sealed class RuzOriCompletionView : BattleOutcomeView
{
    /// <summary>
    /// The scenery, the middle part, the party and the compact height all use this value, so they
    /// move together when it changes.
    /// </summary>
    const float MiddleRise = 140;

    [Inject] readonly IProjectContextSignalBus signals = null!;
    RuzOriCompletionScreenPayload payload = null!;

    public required ScoreChangeView scoreChangeView { get; init; }
    public required ArenaStatsBonusBoxesView bonusBoxesView { get; init; }
    public required ActionButton collectButton { get; init; }
    public required Button backgroundButton { get; init; }

    public override TopPanelState TopPanelState => TopPanelState.Empty;
    public override IReadOnlyList<RewardCell> CellsToCollect => rewardAreaView.RewardsPanel.Cells;

    protected override CompletionScreenCharactersData? Fighters => payload.CharactersData;
    protected override bool IsCelebrated => payload.IsVictory;

    public static RuzOriCompletionView Build(SceneObject root)
    {
        // Fills the whole window, so a click beside the other controls also closes the result.
        var background = root.Child("Background").FillWindow().Add(new TouchArea());
        var page = root.Poster();
        var (victory, defeat) = Sceneries(page, defeatAt: 690, up: MiddleRise);
        var (middle, party) = (page.Part(MiddleRise), page.Part(MiddleRise).StageVictoryParty());
        var upper = page.Part(up: 100);        // this part is above the heads of the party
        var bonus = middle.DarkPanel().Top(ArenaStatsBonusBoxesView.NamedWidth + 76, 64, y: 990);
        page.CompactHeight = () => ScaledPageLayout.Height - MiddleRise + 16;
        var (title, rewards) = (upper.TitleArea(), middle.RewardArea(rows: 1));
        page.Wide = new(title.WideBand(upper), party.InWide(party.Object.Parent!));
        // Gives the range that the middle part occupies, from the score panel at 820 to the end of
        // the lowest visible part. That is the rewards, or else the bonus panel at 990 + 64 =
        // 1054, or else the score panel at 820 + 160 = 980. It is a function because LoadState
        // changes later what is visible and where the rewards are.
        page.CenterInColumn(middle, below: 248,
            () => (820, rewards.Object.ActiveSelf ? rewards.Object.Size.Y - rewards.Object.Position.Y : bonus.Object.ActiveSelf ? 1054 : 980));
        return root.Add(new RuzOriCompletionView
        {
            victoryScenery = victory,
            defeatScenery = defeat,
            titleAreaView = title,
            heroContainer = party,
            scoreChangeView = ScoreChangeView.Build(middle.DarkPanel().Top(672, 160, y: 820)),
            bonusBoxesView = ArenaStatsBonusBoxesView.Build(bonus.Child("Bonus").Fill(sides: 12, ends: 4), isNamed: true),
            rewardAreaView = rewards,
            collectButton = page.CollectButton(),
            backgroundButton = background.Touchable(),
            battleStatsButton = page.ActionButton("BattleStats.Title", Palette.Slate, textSize: 24)
                .Bottom(BottomActionElements.ToolWidth, BottomActionElements.ToolHeight, y: 186),
        });
    }

    public override void LoadState(ICompletionScreenMinimalPayload state)
    {
        // Any other payload type throws here. The payload has to be stored before the calls below,
        // because ShowBonus reads its mode.
        payload = (RuzOriCompletionScreenPayload)state;
        ShowOutcome(payload.IsVictory);
        titleAreaView.Load(payload.TitleAreaViewModel!);
        heroContainer.Top(y: 500);
        heroContainer.LoadCharacters(payload.CharactersData, payload.IsVictory, shouldShowUpgradeButtonIfNeeded: false);
        scoreChangeView.Init(payload.ScoreChange, payload.Mode);
        // The last change holds the tier in which the score ends up. Without changes,
        // LastOrDefault gives the enum's zero value.
        ShowBonus(payload.ScoreChange.ScoreChanges.Select(change => change.tier).LastOrDefault());
        rewardAreaView.Load(payload.MainRewards, null, null, new() { shouldSortRewards = true, delay = 1 });
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        collectButton.Clicked += Leave;
        backgroundButton.Clicked += Leave;
    }

    /// Shows the bonus that this arena tier gives to the stats of the player's heroes. Tiers of the raids arena have no bonus, so the rewards take its place.
    void ShowBonus(TierType tier)
    {
        var hasBonus = payload.Mode is not TowersArenaRules;
        // The parent is the dark panel around the boxes. Hiding only the boxes would leave an
        // empty panel.
        bonusBoxesView.Object.Parent!.SetActive(hasBonus);
        bonusBoxesView.Init(payload.Mode.Tiers.TierConfigByType(tier));
        // The bonus panel ends at 1054, so the rewards start 52 below it. Without the panel they
        // move up to 70 below the score panel, which ends at 980.
        rewardAreaView.Top(y: hasBonus ? 1106 : 1050);
    }

    /// Closes the result of an arena battle. If the player has reached a certain number of victories, the reward for that, such as a chest, is shown
    /// afterwards.
    void Leave()
    {
        // Taken before closing, so the reward screens don't depend on the state of this view
        // afterwards.
        var battleRewards = payload.Payment;
        // The result is closed first, and only then are the screens for the victory rewards
        // requested. A battle without payment opens none.
        HandleOnClosed();
        if (battleRewards is not null) ArenaResultHandler.ShowMilestones([battleRewards], signals);
    }
}

sealed class ArenaCompletionViewSource : IResultScreenViewFactory
{
    /// <summary>
    /// Accepts the very type that LoadState casts to, so the two have to change together.
    /// </summary>
    public bool Shows(ICompletionScreenMinimalPayload payload) => payload is RuzOriCompletionScreenPayload;
    public CompletionView Build(SceneObject root) => RuzOriCompletionView.Build(root);
}

/*
 * Leads the player through a queue of chests with two clicks for each: one opens the chest and
 * reveals its rewards, the other moves on. ShowClosed and Open both peek at the front of the
 * queue, and Advance removes that chest when its rewards are collected. After the last one, the
 * view reports closing to the container. The top bar follows the same steps, because TopPanelState
 * depends on whether the button for opening is active.
 */
using Engine.Building;
using Engine.Drawing;
using Engine.Input;
using Game.Bars;
using Game.Characters;
using Game.Completion.Pieces;
using Game.Completion.Titles;
using Game.Currencies;
using Game.Empire;
using Game.Kit;
using Game.Kit.Surfaces;
using Game.Rewards;
using Game.Rewards.Chances;
using Game.Widgets.Audio;
using Game.Wording;
using Infrastructure.Localization;
using Infrastructure.Wiring;

namespace Game.Completion.Gifts;

/// Shows chests one after another. Each is opened by a click.
public sealed class CollectChestRewardView : CompletionView
{
    [Inject] readonly AudioManager audio = null!;

    readonly Queue<ResolvedContainerReward> chests = [];

    public required SpriteGraphic rays { get; init; }
    public required SpriteGraphic pedestal { get; init; }
    public required CompletionScreenTitleAreaView titleAreaView { get; init; }
    public required CompletionScreenRewardAreaView rewardAreaView { get; init; }
    public required ChestOpeningView chest { get; init; }
    public required Button tapToOpenButton { get; init; }
    public required ActionButton collectButton { get; init; }

    public required TopPanelController currencyPanel { get; init; }

    /// Hides the top bar while a chest is closed, since its content is already included in the amounts.
    public override TopPanelState TopPanelState => tapToOpenButton.Object.ActiveSelf ? new([], []) : base.TopPanelState;
    public override IReadOnlyList<RewardCell> CellsToCollect => rewardAreaView.RewardsPanel.Cells;
    /// <summary>
    /// Includes the chest in front even if it is already open, so it appears closed again when the
    /// player returns before collecting.
    /// </summary>
    public override ICompletionScreenMinimalPayload Remainder => new ContainerRewardCompletionScreenPayload([.. chests]);

    /// <summary>
    /// Needs at least one chest, because ShowClosed peeks at the queue, which throws if it is
    /// empty. CompletionUIController drops payloads without chests.
    /// </summary>
    public override void LoadState(ICompletionScreenMinimalPayload state)
    {
        chests.Clear();
        foreach (var next in ((ContainerRewardCompletionScreenPayload)state).ResolvedContainerRewards) chests.Enqueue(next);
        ShowClosed();
    }

    protected override void OnCreate()
    {
        tapToOpenButton.Clicked += () => _ = Run(Open);
        collectButton.Clicked += Advance;
    }

    void ShowClosed()
    {
        var container = chests.Peek().ContainerReward;
        // Containers that aren't a ChanceReward get the color of epic ones.
        var rgbColor = Palette.Rarity((container as ChanceReward)?.Rarity ?? ObjectRarity.Epic);
        rays.Show(new Sunburst(rgbColor, rgbColor.Dark(.45), Middle: .42f));
        pedestal.Show(new Pedestal(rgbColor, IsFree: false));
        // The subtitle counts the chests after this one: with three in the queue it says 2, and
        // for the last chest it is left out.
        titleAreaView.Load(new(container.DisplayNameLocalized, CompletionScreenTitleBannerState.HideSprite)
        {
            Subtitle = chests.Count > 1 ? "Completion.Chest.More".Translate(("count", chests.Count - 1)) : null,
        });
        rewardAreaView.Hidden();
        collectButton.Hidden();
        tapToOpenButton.Object.SetActive(true);
        chest.Fall(container.ClosedSprite);
        // Must follow the activation of the button, which makes TopPanelState return the empty
        // bar.
        currencyPanel.SetState(TopPanelState);
    }

    async Task Open(CancellationToken token)
    {
        var (container, rewards) = chests.Peek();
        // Hidden first, so that another click can't open the same chest again. This also switches
        // TopPanelState back to the normal currencies, which are applied below once the rewards
        // are visible.
        tapToOpenButton.Hidden();
        chest.Open(container.OpenSprite ?? container.ClosedSprite);
        audio.PlayChestOpenSfx();
        var delay = rewardAreaView.Load(rewards, null, null, new() { shouldSortRewards = true, delay = ChestOpeningView.LidSeconds });
        // Waits for the rewards, but at least until the lid is open: a delay of 1.2 seconds is
        // used as it is, and a delay of 0 becomes .3.
        await Loop.Delay(Math.Max(delay, ChestOpeningView.LidSeconds), unscaled: true, token);
        currencyPanel.SetState(TopPanelState);
        collectButton.Object.SetActive(true);
    }

    void Advance()
    {
        // The last chest stays in the queue, since ShowClosed would have nothing to peek at, and
        // its cells remain available to the container.
        if (chests.Count == 1) HandleOnClosed();
        else
        {
            chests.Dequeue();
            ShowClosed();
        }
    }
}

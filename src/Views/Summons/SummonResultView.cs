/*
 * Builds and runs the screen that shows the characters of a multi-summon. The factory accepts only
 * a MultiSummonCompletionScreenPayload, lays out the scene and hands its parts to the view.
 * LoadState then takes the button's configuration from the payload and hides the button if there
 * is none. Pressing the button only fires a MultiSummonAgainSignal; TavernManager performs the
 * summon if it is listening. A separate layout component enlarges the rewards.
 */
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Typography;
using Game.Completion;
using Game.Completion.Gifts;
using Game.Completion.Pieces;
using Game.Dragons;
using Game.Kit;
using Game.Players;
using Game.Widgets.Colors;
using Infrastructure.Localization;
using Infrastructure.Signals;
using Infrastructure.Wiring;

namespace Game.Summons;

/// The characters who were summoned together, with a button to summon again.
public sealed class SummonResultView : CollectRewardsView
{
    [Inject] readonly IProjectContextSignalBus signals = null!;
    [Inject] readonly ILocalPlayerProvider players = null!;

    MultiSummonButtonConfig? againConfig;

    public required SceneObject buttons { get; init; }
    public required ActionButton summonAgainButton { get; init; }
    public required ContainedComponent<Label> summonAgainButtonTooltip { get; init; }

    /// <summary>
    /// Returns the container of both buttons and the tooltip, so whatever the base class does to
    /// its continue button applies to all of them together.
    /// </summary>
    protected override SceneObject ContinueButton => buttons;

    public override void LoadState(ICompletionScreenMinimalPayload state)
    {
        base.LoadState(state);
        // The cast relies on the factory's Shows, which admits only this payload type. If Shows
        // accepted another type, this line would throw.
        againConfig = ((MultiSummonCompletionScreenPayload)state).SummonAgainButtonConfig;
        summonAgainButtonTooltip.ShowText(againConfig?.TooltipText);
        if (!summonAgainButton.Object.SetActiveState(againConfig is not null)) return;
        summonAgainButton.Text = $"{againConfig!.TopTitle} {"General.Again".Translate()}";
        ShowPrice();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        summonAgainButton.Clicked += () => signals.Fire(new MultiSummonAgainSignal());
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        if (players.LocalPlayer is { } player)
            ListenWhileOn(() => player.onPlayerInventoryChanged += ShowPrice, () => player.onPlayerInventoryChanged -= ShowPrice);
    }

    void ShowPrice()
    {
        // CanPay is asked again at each inventory change, since the answer can change while the
        // screen is open. Without a CanPay delegate the price counts as affordable, because null
        // differs from false.
        if (againConfig is not null) summonAgainButton.ShowPrice(againConfig.ButtonIcon, againConfig.CostAmount, againConfig.CanPay?.Invoke() != false);
    }
}

sealed class SummonResultViewFactory : IResultScreenViewFactory
{
    public bool Shows(ICompletionScreenMinimalPayload payload) => payload is MultiSummonCompletionScreenPayload;

    public CompletionView Build(SceneObject root)
    {
        var page = root.Poster();
        page.Backdrop("star-burst", line: 640, at: 640);
        page.Confetti().Top(y: 520);
        var pathContainer = page.Child("WayOn").Bottom(680, 260, y: 56);
        var buttons = pathContainer.Row(spacing: 18).Bottom(680, 122);
        var hint = IncreasedChanceTooltip.Build(pathContainer, y: 148);
        var done = buttons.ActionButton("General.Done", Palette.Slate, textSize: 41).Center(213, 122).PressedByEnter();
        var againButton = buttons.ActionButton("", Palette.Yellow, textSize: 40).Center(439, 122);
        againButton.Object.Name = "SummonAgain";
        var newcomers = page.Child("Newcomers").Center(0, 0, y: 14);
        var rewards = newcomers.RewardArea(rows: 4.5f, page).Center().Pops();
        newcomers.Add(new SummonResultViewScaler { Area = rewards });
        page.Middle = rewards.Object;
        return root.Add(new SummonResultView
        {
            titleAreaView = page.TitleArea().Top(y: -64),
            rewardAreaView = rewards,
            collectButton = done,
            dragonShopButton = DragonShopToolbarButton.Build(page).TopLeft(x: 26, y: 110),
            buttons = pathContainer,
            summonAgainButton = againButton,
            summonAgainButtonTooltip = hint,
        });
    }
}

/// Enlarges the characters that the player has summoned if the window is wide enough.
sealed class SummonResultViewScaler : Component, ILayout
{
    const float Largest = 1.45f, Margin = 30;

    public required ISceneElement Area { get; init; }

    public void LayOut()
    {
        // Dividing by the parent's scale turns the window's width into the parent's units. With a
        // window of 800, a scale of 1 and an area of 600, room is 740 and the factor about 1.23. A
        // window of 500 would give .73, which is raised to 1, so the area is not shrunk here.
        var room = this.WindowSize.X / Object.Parent!.Scale.X - 2 * Margin;
        Object.Scale = new(Math.Clamp(room / Area.Object.Size.X, 1, Largest));
    }
}

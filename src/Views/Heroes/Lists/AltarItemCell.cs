using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Input;
using Engine.Typography;
using Game.Kit;
using Game.Kit.Surfaces;
using Game.Screens.Tooltips;
using Game.Widgets.Pictures;
using Game.Widgets.Presses;
using Infrastructure.Wiring;

namespace Game.Heroes.Lists;

/// An item at an altar that can be used several times, such as tomes or souls. A click adds one, holding the button adds more.
public sealed class AltarItemCell : AllHeroesCellBase, IAllHeroesCell<AltarItemCell>
{
    [Inject] readonly IInfoTooltipManager tooltips = null!;
    AltarItemCellViewModel? viewModel;

    /// Raised when the player clicks an item to use it at the altar although that is impossible.
    public event Action? OnDisabledCellPressed;

    /// Raised before an item is selected for use at the altar. If there is a handler, the item is only selected when the handler calls the passed action.
    /// That allows asking for confirmation.
    public event Action<AltarItemCellViewModel, Action>? PreUseHook;

    public required HoldableButton mainButton { get; init; }
    public required HoldableButton minusButton { get; init; }
    public required HoldableButton plusButton { get; init; }
    public required Button infoButton { get; init; }
    public required Label amountText { get; init; }
    public required SpriteGraphic itemImage { get; init; }
    public required SpriteGraphic stars { get; init; }

    public override AllHeroesCellType CellType => viewModel?.CellType ?? AllHeroesCellType.Xp;

    public static AltarItemCell Create(ISceneElement parent, float width)
    {
        var background = parent.Paint(new HeroCellFrame(Palette.Slate, HasFoot: false)).Center(width, width * ListCellElements.HeroShape);
        var cell = background.Object.Add(new AltarItemCell
        {
            mainButton = (HoldableButton)background.Clickable(new HoldableButton()),
            itemImage = background.Icon("tome", width * .52f).Top(y: 8),
            stars = background.Paint(new StarRow(0, 0)).Top(width - 20, 19, y: width * .42f),
            amountText = background.Text("", TextStyles.Bright(22)).AutoSize(14).Bottom(width - 12, 28, y: 42),
            minusButton = Step(background, "Minus", "–").BottomLeft(width / 2 - 4, 42, x: 3, y: 2),
            plusButton = Step(background, "Plus", "+").BottomRight(width / 2 - 4, 42, x: -3, y: 2),
            infoButton = background.Child("Info").Add(new TouchArea()).TopRight(40, 40, x: 8, y: -8).Clickable(),
        });
        cell.infoButton.Icon("info", 32);
        return cell;
    }

    public void Init(AltarItemCellViewModel model)
    {
        ListenUntilNext(() => model.OnRefreshRequired += Refresh, () => model.OnRefreshRequired -= Refresh);
        viewModel = model;
        itemImage.Show(RewardUtils.RewardToSprite(model.RewardForTooltip));
        stars.Show(new StarRow(model.Stars, 0));
        Refresh();
    }

    public override void ClearAllCallbacks()
    {
        base.ClearAllCallbacks();
        (OnDisabledCellPressed, PreUseHook) = (null, null);
    }

    protected override void OnCreate()
    {
        foreach (var button in new[] { mainButton, plusButton })
        {
            button.onClickTick += () =>
            {
                if (viewModel is { IsMega: true }) button.StopRepeating();        // only one mega soul is needed, and it requires a confirmation
                UseItem();
            };
            button.onDisableClick += () => OnDisabledCellPressed?.Invoke();
        }
        minusButton.onClickTick += () => viewModel?.UnUseItem();
        infoButton.Clicked += () => tooltips.ShowForReward(viewModel!.RewardForTooltip, Object, itemImage.Picture);
    }

    void UseItem()
    {
        if (viewModel is null) return;
        if (PreUseHook is null) viewModel.UseItem();
        else PreUseHook(viewModel, viewModel.UseItem);
    }

    void Refresh()
    {
        amountText.Text = viewModel!.AmountText;
        mainButton.Interactable = plusButton.Interactable = viewModel.IsPlusButtonInteractable;
        minusButton.Interactable = viewModel.IsMinusButtonInteractable;
    }

    static HoldableButton Step(ISceneElement parent, string name, string sign)
    {
        var button = new HoldableButton();
        var (lit, dark) = (new FilterButtonBackground(IsChosen: true), new FilterButtonBackground(IsChosen: false));
        var tile = parent.Paint(name, () => button.Interactable ? lit : dark);
        tile.Text(sign, TextStyles.Bright(30)).Fill().Move(y: 2);
        tile.Clickable(button);
        return button;
    }
}

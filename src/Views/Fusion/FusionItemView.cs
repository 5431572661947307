/*
 * Shows one fusion recipe as a row: a cell for each required hero, an arrow, the reward and a fuse
 * button with its gold price. Build makes the fixed parts once, and Init then fits them to a
 * recipe, rebuilds the cells and ends with Refresh. Later changes go through Refresh, or through
 * ShowPrice alone if just the gold has changed. Presses leave the row as events, so the fusion
 * itself is up to the subscriber. Init must run before the fuse button is pressed, since it sets
 * the recipe that the press reports.
 */
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Layout;
using Game.Kit;
using Game.Kit.Surfaces;
using Game.Rewards;
using Game.Widgets.FloatingLabels;
using Infrastructure.Formatting;
using Infrastructure.Localization;
using Infrastructure.Wiring;

namespace Game.Fusion;

/// A fusion recipe: the required heroes, the button and the result.
public sealed class FusionItemView : Component
{
    const float Width = 636, Padding = 14, MaxCell = 104, Gap = 8, ArrowWidth = 38, ButtonHeight = 84;

    [Inject] readonly IQuickLabelPopper labels = null!;

    readonly List<AllHeroesFusionCell> requirementCells = [];
    /// <summary>
    /// The recipe of the latest Init. The fuse button's handler is attached once, in Build, and
    /// reads this field at the click, so a reused row reports the recipe it shows now.
    /// </summary>
    FusionRecipe? shown;

    public event Action<IFusionRequirementConfig, AllHeroesFusionCell>? OnRequirementCellPressed;
    public event Action<FusionRecipe>? OnResultCellPressed;
    public event Action<FusionRecipe, ISceneElement>? OnFusionButtonPressed;

    public static TemplateInstantiator<FusionItemView> Template { get; } = new(Build);

    public required SpriteGraphic plate { get; init; }
    public required Row ingredients { get; init; }
    public required RewardCell rewardCell { get; init; }
    public required ActionButton fusionButton { get; init; }
    public required SceneObject completedOverlay { get; init; }
    public required SceneObject lockedOverlay { get; init; }

    public void Init(FusionScreenViewModel fusion, FusionRecipe recipe, string sign)
    {
        shown = recipe;
        var (requirements, isOpen) = (recipe.Config.Requirements, recipe.State == FusionRecipe.Progress.Open);
        // The width left for the cells is 636 - 28 - 38 - 104 = 466, less a gap of 8 per cell.
        // Four cells could take (466 - 32) / 4 = 108.5 each and are capped at 104; five shrink to
        // (466 - 40) / 5 = 85.2. An empty list divides a float by zero, which gives infinity, so
        // the cap applies.
        var cell = Math.Min(MaxCell, (Width - 2 * Padding - ArrowWidth - MaxCell - requirements.Count * Gap) / requirements.Count);
        // A reused row still holds the cells of its previous recipe. Both the objects and the list
        // entries must go, because Refresh matches cells to requirements by index.
        foreach (var old in requirementCells) old.Object.Destroy();
        requirementCells.Clear();
        foreach (var requirement in requirements)
        {
            var place = AllHeroesFusionCell.Build(ingredients, cell);
            place.Object.Name = $"Place{requirementCells.Count + 1}";
            place.Button.Clicked += () => OnRequirementCellPressed?.Invoke(requirement, place);
            place.Button.Interactable = isOpen;
            requirementCells.Add(place);
        }
        rewardCell.LoadReward(recipe.Config.GetReward(fusion.CurrEventConfig!), new()
        {
            onRewardClickedAction = _ =>
            {
                OnResultCellPressed?.Invoke(recipe);
                return true;
            },
        });
        completedOverlay.SetActive(recipe.State == FusionRecipe.Progress.Completed);
        lockedOverlay.SetActive(recipe.State == FusionRecipe.Progress.Locked);
        plate.Show(new RowBackground(isOpen ? RowState.Mine : RowState.Open));
        fusionButton.Object.SetActive(isOpen);
        // An open recipe is taller by the button and its padding, 84 + 14 = 98, because the button
        // is hidden in the other states.
        Object.SizeDelta = new(Width, MaxCell * ListCellElements.HeroShape + 2 * Padding + (isOpen ? ButtonHeight + Padding : 0));
        Refresh(fusion, recipe, sign);
    }

    public void Refresh(FusionScreenViewModel fusion, FusionRecipe recipe, string sign)
    {
        // Cell n shows requirement n, so the recipe needs at least as many requirements as the one
        // passed to Init, or the index runs out of range.
        foreach (var (index, view) in requirementCells.Index()) view.Init(fusion, recipe.Config.Requirements[index], sign);
        // Missing gold doesn't count here: it only affects how the price is shown, and the screen
        // checks it after the player confirms.
        fusionButton.Interactable = fusion.IsComplete(recipe);
        ShowPrice(fusion, recipe);
    }

    public void ShowPrice(FusionScreenViewModel fusion, FusionRecipe recipe) =>
        fusionButton.ShowPrice("gold", fusion.GoldCostOf(recipe).ToGameString(), fusion.HasEnoughGoldFor(recipe));

    static FusionItemView Build(SceneObject root)
    {
        root.Top(Width, 0);
        var plate = root.Child("Plate").Add(new SpriteGraphic()).Fill();
        var height = MaxCell * ListCellElements.HeroShape;
        var ingredients = root.Child("Ingredients").Add(new Row { Spacing = Gap, FitsContent = true }).TopLeft(0, height, x: Padding, y: Padding);
        // The reward is a square in a row whose height follows the hero shape, so half of the
        // difference is added to y to centre it. The overlays and the arrow are centred in the
        // same way.
        var reward = root.EmptyRewardCell(MaxCell).TopRight(x: -Padding, y: Padding + (height - MaxCell) / 2);
        var over = root.Child("Over").TopRight(MaxCell, MaxCell, x: -Padding, y: Padding + (height - MaxCell) / 2);
        root.Child("Way").TopRight(ArrowWidth, ArrowWidth, x: -Padding - MaxCell - 4, y: Padding + (height - ArrowWidth) / 2)
            .Icon("arrow", ArrowWidth).Mirrored();
        var view = root.Add(new FusionItemView
        {
            plate = plate,
            ingredients = ingredients,
            rewardCell = reward,
            fusionButton = root.ActionButton("Fusion.Fuse", Palette.Green, textSize: 36).Bottom(Width - 2 * Padding, ButtonHeight, y: Padding),
            completedOverlay = over.Icon("tick", 76).Hidden().Object,
            lockedOverlay = over.Icon("lock", 64).Hidden().Object,
        });
        view.fusionButton.Object.Name = "FuseButton";
        view.fusionButton.Clicked += () => view.OnFusionButtonPressed?.Invoke(view.shown!, view.fusionButton);
        view.fusionButton.DisabledClicked += () => view.labels.PopQuickLabel(view.fusionButton, "Fusion.FillPlaces".Translate(), playSound: true);
        return view;
    }
}

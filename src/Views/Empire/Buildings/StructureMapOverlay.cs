using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Typography;
using Game.Empire.Land;
using Game.Kit;

namespace Game.Empire.Buildings;

/// The elements around a building on the map: name, level, upgrade arrow, progress bar and bubble.
public sealed class StructureMapOverlay
{
    const float HighestSign = 250;

    readonly SpriteGraphic plate, hammer;
    readonly SceneObject idleIndicator;
    readonly Label title;
    readonly EmpireAnimatedSlider progressSlider;
    readonly float roofAt;

    internal StructureMapOverlay(SceneObject footer, float roofAt)
    {
        (Foot, this.roofAt) = (footer, roofAt);
        plate = footer.BuildingNamePlate("", () => NameClicked?.Invoke(), out title);
        UpgradeIcon = plate.Icon(EmpireUIConfig.UpgradeIcon, 44).Right(x: 38, y: 2).Bobs(height: 6, seconds: .9f);
        UpgradeIcon.Clickable().Clicked += () => NameClicked?.Invoke();
        Roof = footer.Child("Roof");
        progressSlider = EmpireAnimatedSlider.Build(Roof).Center(150, 31, x: 12, y: 14);
        progressSlider.Object.Add(new HudOverlapLabelFader());
        hammer = progressSlider.Icon(EmpireUIConfig.ConstructionIcon, 47).Left(x: -28).Wiggles(angle: 18, pause: .4f);
        idleIndicator = Roof.Child("Idle");
        idleIndicator.Icon(EmpireUIConfig.IdleIcon, 48).Bobs(height: 8, seconds: 2.4f);
        Bubble = KingdomStructureBubbleView.Build(Roof, $"{footer.Name}Bubble");
    }

    /// Raised when the player clicks the building's name or its upgrade arrow.
    public event Action? NameClicked;

    /// The place for a feature's own elements on the ground in front of the building. Roof is the place for those above the building.
    public SceneObject Foot { get; }
    public SceneObject Roof { get; }
    public KingdomStructureBubbleView Bubble { get; }
    public SpriteGraphic UpgradeIcon { get; }

    internal void Show(StructureViewModel viewModel, float height)
    {
        var building = viewModel.StructureManager;
        title.Text = building.Level > 0 ? $"{building.LocalizedName} {building.Level}" : building.LocalizedName;
        plate.Object.SizeDelta = plate.Object.SizeDelta with { X = title.Preferred.X + 20 };
        UpgradeIcon.Object.SetActive(viewModel.ShouldShowUpgradeIcon);
        idleIndicator.SetActive(viewModel.ShouldShowIdleIndicator);
        Roof.Position = new(0, Math.Min(height * roofAt, HighestSign));

        var progress = building.IsUnderConstruction ? () => EmpireAnimatedSlider.Snapshot.Of(building) : viewModel.Progress;
        progressSlider.Bind(progress);
        progressSlider.Object.SetActive(progress != null);
        hammer.Object.SetActive(building.IsUnderConstruction);
        Bubble.Init(viewModel.Bubble);
        Bubble.Object.Position = new(0, progress != null ? 32 : 0);
        idleIndicator.Position = new(46, progress != null ? 52 : 0);
    }
}

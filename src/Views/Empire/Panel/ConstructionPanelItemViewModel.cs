using Game.Art;
using Game.Empire.Buildings;
using Game.Kit;

namespace Game.Empire.Panel;

public enum ConstructionPanelSectionType { BuildingQueue, TrainCraftHatch, TrainingGrounds }

/// The types of rows in the construction panel, in the order in which they are displayed.
public enum ConstructionPanelItemType { Builder1, Builder2, TrainHeroes, CraftArtifacts, HatchDragonEggs, TrainingSlot, DiamondMine }

public readonly record struct ActionButtonVisuals(string Icon, RgbColor Tone)
{
    public static readonly ActionButtonVisuals Navigate = new("arrow", Palette.Blue),
        Purchase = new("plus", Palette.Green), Locked = new("lock", Palette.Slate);
    public static readonly ActionButtonVisuals NotBuilt = new(EmpireUIConfig.ConstructionIcon, Palette.Green), Completed = new("tick", Palette.Yellow);
}

/// A row of the construction panel. `Action` is null if it is locked.
public sealed record ConstructionPanelItemViewModel(ConstructionPanelItemType ItemType,
    string StateIcon, string Title, ActionButtonVisuals ActionButtonVisuals, Action? Action)
{
    /// The second line of a row in the construction panel, below the title. Can contain markup.
    public string Subtitle { get; init; } = "";

    /// If set, a countdown replaces the row's subtitle. Returns the remaining seconds, and is called repeatedly.
    public Func<long>? SubtitleCountdownProvider { get; init; }
    public Func<EmpireAnimatedSlider.Snapshot>? Progress { get; init; }

    public bool ShouldShowNotification { get; init; }

    public ConstructionPanelSectionType SectionType => ItemType switch
    {
        ConstructionPanelItemType.Builder1 or ConstructionPanelItemType.Builder2 => ConstructionPanelSectionType.BuildingQueue,
        ConstructionPanelItemType.TrainingSlot => ConstructionPanelSectionType.TrainingGrounds,
        _ => ConstructionPanelSectionType.TrainCraftHatch,
    };
}

/// Provides rows for the construction panel. Features bind an implementation in the kingdom, and fire ConstructionPanelRowsChangedSignal when the rows have
/// changed.
public interface IConstructionPanelRowProvider
{
    IEnumerable<ConstructionPanelItemViewModel> Rows();
}

public readonly record struct ConstructionPanelRowsChangedSignal;

public readonly record struct ConstructionPanelVisibilityChangedSignal(bool isVisible);

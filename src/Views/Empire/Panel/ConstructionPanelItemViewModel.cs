using Game.Art;
using Game.Empire.Buildings;
using Game.Kit;

namespace Game.Empire.Panel;

public enum ConstructionPanelSectionType { BuildingQueue, TrainCraftHatch, TrainingGrounds }

/// Rows stand in this order.
public enum ConstructionPanelItemType { Builder1, Builder2, TrainHeroes, CraftArtifacts, HatchDragonEggs, TrainingSlot, DiamondMine }

public readonly record struct ActionButtonVisuals(string Icon, Tone Tone)
{
    public static readonly ActionButtonVisuals Navigate = new("arrow", Palette.Blue),
        Purchase = new("plus", Palette.Green), Locked = new("lock", Palette.Slate);
    public static readonly ActionButtonVisuals NotBuilt = new(EmpireUIConfig.ConstructionIcon, Palette.Green), Completed = new("tick", Palette.Yellow);
}

/// A row of the construction panel as it is now. Without an action its button only tells that it is locked.
public sealed record ConstructionPanelItemViewModel(ConstructionPanelItemType ItemType,
    string StateIcon, string Title, ActionButtonVisuals ActionButtonVisuals, Action? Action)
{
    /// May hold tags.
    public string Subtitle { get; init; } = "";

    /// Each takes the place of the subtitle, and is asked again and again.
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

/// A feature binds one in the kingdom, and fires ConstructionPanelChangedSignal when its rows would be others.
public interface IConstructionPanelRowProvider
{
    IEnumerable<ConstructionPanelItemViewModel> Rows();
}

public readonly record struct ConstructionPanelChangedSignal;

public readonly record struct ConstructionPanelVisibilityChangedSignal(bool isVisible);

using Engine;
using Engine.Building;
using Game.Artifacts;
using Game.Characters;
using Infrastructure.Wiring;

namespace Game.Heroes.Panels;

/// A place for each kind of artifact, with what is worn there.
public sealed class ArtifactSlotsDisplayView : Component
{
    [Inject] readonly IPlayerArtifactsManager artifacts = null!;

    public event Action<ArtifactType>? OnClicked;

    public required Dictionary<ArtifactType, IArtifactViews.ISlot> artifactSlotViews { get; init; }

    /// Three by three, 352 wide and high.
    public static ArtifactSlotsDisplayView Build(IPlaced at, IArtifactViews views)
    {
        var grid = at.Grid(columns: 3, spacing: 8).Center(352, 352);
        var kinds = Enum.GetValues<ArtifactType>().Where(type => type != ArtifactType.RandomArtifact);
        var display = new ArtifactSlotsDisplayView { artifactSlotViews = kinds.ToDictionary(type => type, type => views.Slot(grid, type)) };
        foreach (var (type, slot) in display.artifactSlotViews) slot.OnClicked += () => display.OnClicked?.Invoke(type);
        return grid.Object.Add(display);
    }

    public void RefreshArtifacts(ICharacter character, bool isViewOnly, ArtifactType? selectedSlot = null)
    {
        var worn = character.EquippedArtifacts.Select(id => artifacts.GetWornArtifact(character, id)).ToList();
        foreach (var (type, slot) in artifactSlotViews) slot.Init(worn.Find(artifact => artifact?.artifactType == type), character, isViewOnly, type == selectedSlot);
    }
}

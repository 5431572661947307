/*
 * Shows a hero's equipment in a grid with one slot for each artifact type except RandomArtifact,
 * in the order of the enum values. RefreshArtifacts fills the slots for a character, and a click
 * on a slot is passed on through OnClicked with the slot's type.
 */
using Engine;
using Engine.Building;
using Game.Artifacts;
using Game.Artifacts.Dressing;
using Game.Characters;
using Infrastructure.Wiring;

namespace Game.Heroes.Panels;

/// The equipment slots of a hero, one for each type of artifact.
public sealed class ArtifactSlotsDisplayView : Component
{
    [Inject] readonly IPlayerArtifactsManager artifacts = null!;

    public event Action<ArtifactType>? OnClicked;

    public required IReadOnlyList<CharacterArtifactSlotView> artifactSlotViews { get; init; }

    public static ArtifactSlotsDisplayView Build(ISceneElement parent)
    {
        var grid = parent.Grid(columns: 3, spacing: 8).Center(352, 352);
        var kinds = Enum.GetValues<ArtifactType>().Where(type => type != ArtifactType.RandomArtifact).Order();
        return grid.Object.Add(new ArtifactSlotsDisplayView { artifactSlotViews = [.. kinds.Select(type => CharacterArtifactSlotView.Build(grid, type))] });
    }

    public void RefreshArtifacts(ICharacter character, bool isViewOnly, ArtifactType? selectedSlot = null)
    {
        // OfType drops ids for which no artifact is found, since it skips nulls.
        var equippedArtifacts = character.EquippedArtifacts.Select(id => artifacts.GetWornArtifact(character, id)).OfType<ArtifactInstanceData>().ToList();
        // Every slot is initialised, also those without a matching artifact, so nothing of the
        // previous hero remains. If two worn artifacts had the same type, the first would be
        // shown. Without a selectedSlot, no slot is selected.
        foreach (var slot in artifactSlotViews)
            slot.Init(equippedArtifacts.Find(artifact => artifact.artifactType == slot.ArtifactType), character, isViewOnly,
                isSelected: slot.ArtifactType == selectedSlot);
    }

    protected override void OnCreate()
    {
        foreach (var slot in artifactSlotViews) slot.mainButton.Clicked += () => OnClicked?.Invoke(slot.ArtifactType);
    }
}

/*
 * Shows one equipment slot in one of two states, empty or holding an artifact, with a selection
 * ring and a lock laid over either. Build creates the graphics for all states once, and Init
 * switches them on and off for the given hero. For an empty slot, Init also searches the player's
 * inventory to decide on the badge. Clicks are not handled here: mainButton is exposed for the
 * owner to subscribe to.
 */
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Input;
using Engine.Typography;
using Game.Characters;
using Game.Kit;
using Game.Kit.Surfaces;
using Game.Screens.Tooltips;
using Game.StaticData;
using Game.StaticData.Icons;
using Game.Widgets.Artifacts;
using Game.Widgets.Badges;
using Infrastructure.Wiring;

namespace Game.Artifacts.Dressing;

/// A hero's equipment slot with the artifact in it. If it is empty, a badge shows whether the inventory contains a suitable one.
public sealed class CharacterArtifactSlotView : Component
{
    [Inject] readonly IPlayerArtifactsManager artifacts = null!;
    [Inject] readonly IArtifactDataProvider sets = null!;

    public required ArtifactType ArtifactType { get; init; }
    public required Button mainButton { get; init; }
    public required SpriteGraphic emptySlot { get; init; }
    public required SceneObject plus { get; init; }
    public required PanelNotificationController badges { get; init; }
    public required ArtifactDisplayView artifactDisplayView { get; init; }
    public required SpriteGraphic selectedIndicator { get; init; }
    public required SceneObject lockedOverlay { get; init; }
    public required Label lockLevelText { get; init; }
    public required SpriteGraphic lockStar { get; init; }

    public static CharacterArtifactSlotView Build(ISceneElement parent, ArtifactType type, float size = 112)
    {
        var area = parent.Child($"{type}Slot").Add(new TouchArea()).Center(size, size);
        var ring = area.ChosenRing().Hidden();
        var empty = area.EmptyCell(IconNameConverter.FromEnum(type), size);
        var piece = ArtifactDisplayView.Build(area, size);
        var locked = area.Paint(new CellOverlay(size * .7f, "lock")).Fill();
        // The plus and the badges are created on the empty cell, so they disappear with it when an
        // artifact is shown.
        return area.Object.Add(new CharacterArtifactSlotView
        {
            ArtifactType = type,
            mainButton = area.Clickable().Named($"ArtifactType.{type}"),
            emptySlot = empty,
            plus = empty.Icon("plus", size * .3f).BottomRight(x: -size * .06f, y: size * .06f).Object,
            badges = empty.Badges(),
            artifactDisplayView = piece,
            selectedIndicator = ring,
            lockedOverlay = locked.Object,
            lockLevelText = locked.Text("", TextStyles.Bright(size * .22f)).Center(size * .3f, size * .26f, x: -size * .12f, y: -size * .35f),
            lockStar = locked.Icon("star", size * .24f).Move(x: size * .12f, y: -size * .35f),
        });
    }

    /// Shows the artifact in this slot, or an empty slot if it is null. isReadOnly disables clicks and hides the badges, for heroes of other players.
    public void Init(ArtifactInstanceData? artifact, ICharacter character, bool isReadOnly, bool isSelected)
    {
        // Only isReadOnly turns the button off; a locked slot leaves it on.
        mainButton.Interactable = !isReadOnly;
        var slotLock = DataLoader.GameEconomyData.artifactsData.slotLockLevels[ArtifactType];
        // A read-only slot is never displayed as locked, whatever the hero's level.
        var isLocked = !isReadOnly && ArtifactUtils.IsLocked(slotLock, character);
        if (emptySlot.Object.SetActiveState(artifact is null))
        {
            plus.SetActive(!isReadOnly);
            // The search through the inventory comes last, so it is skipped for read-only and
            // locked slots.
            badges.SetExclamationNotification(!isReadOnly && !isLocked && HasFreeArtifactFor(character));
        }
        // The artifact is non-null inside this branch, which is what the null-forgiving operators
        // rely on. Its set is looked up separately and passed on as found.
        if (artifactDisplayView.Object.SetActiveState(artifact is not null))
            artifactDisplayView.DisplayArtifact(artifact!, sets.GetSetData(artifact!.artifactSetId));
        selectedIndicator.Object.SetActive(isSelected);
        // Level and star are brought up to date only while the overlay is visible; an unlocked
        // slot keeps the old ones, hidden.
        if (!lockedOverlay.SetActiveState(isLocked)) return;
        lockLevelText.Text = $"{slotLock.Level}";
        lockStar.ShowIcon(slotLock.Type == ArtifactSlotLockData.LockType.Ascension ? "star-purple" : "star");
    }

    /// <summary>
    /// Finds out whether any unequipped artifact of this slot's type suits the hero, stopping at
    /// the first match. A set that has no faction, or that is not found, falls back to the hero's
    /// own faction and so suits everyone. A set with a faction suits only heroes of that faction.
    /// </summary>
    bool HasFreeArtifactFor(ICharacter character)
    {
        foreach (var artifact in artifacts.Artifacts.Values)
            if (artifact.artifactType == ArtifactType && !artifact.IsEquipped
                && (sets.GetSetData(artifact.artifactSetId)?.Faction ?? character.Faction) == character.Faction) return true;
        return false;
    }
}

/*
 * Draws a talent slot for three places that differ in size and detail. Build creates all parts
 * once, and LoadState picks a frame look from the slot's state and the view mode, from which
 * brightness, scale, icon, glow and marks follow. It also keeps the slot in Slot, where the owners
 * of the view read it when the player taps.
 */
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Input;
using Game.Art;
using Game.Kit;
using Game.Kit.Surfaces;
using Game.Widgets.Badges;

namespace Game.Talents;

/// A talent in the tree, in its popup or in the preview.
public sealed class TalentTreeSlotView : Component
{
    /// Talents smaller than SmallestDrawn are drawn in that size and scaled down, so that their borders aren't too thick. ChosenScale enlarges the selected
    /// talent.
    const float SmallestDrawn = 80, ChosenScale = 1.15f;

    public enum TalentTreeSlotViewMode { Tree, Popup, Preview }

    public required TalentTreeSlotViewMode ViewMode { get; init; }
    public required Button button { get; init; }
    public required SpriteGraphic glow { get; init; }
    public required SpriteGraphic frame { get; init; }
    public required SpriteGraphic icon { get; init; }
    public required SceneObject plus { get; init; }
    public required SceneObject padlock { get; init; }
    public required PanelNotificationController badge { get; init; }

    /// <summary>
    /// Null until the first LoadState.
    /// </summary>
    public TalentSlotData? Slot { get; private set; }

    public static TalentTreeSlotView Build(ISceneElement parent, TalentTreeSlotViewMode mode, float size = 94)
    {
        var place = parent.Child("TalentSlot").Add(new TouchArea()).Center(size, size);
        var glow = place.Child("Glow").Add(new SpriteGraphic()).Center(size * 2.1f, size * 2.1f);
        // A preview slot of 44 gets a frame of 80, which LoadState scales by 44 / 80 = .55. The
        // icon and marks are children of the frame and shrink with it.
        var frame = place.Child("Frame").Add(new SpriteGraphic()).Center(Math.Max(size, SmallestDrawn), Math.Max(size, SmallestDrawn));
        var icon = frame.Icon("star", frame.Object.Size.X * .62f);
        var plus = frame.Paint(new RewardTrackDisc(IsReached: true)).Center(40, 40, x: 37, y: 35);
        plus.Icon("plus", 28);
        return place.Object.Add(new TalentTreeSlotView
        {
            ViewMode = mode,
            button = mode == TalentTreeSlotViewMode.Popup ? place.Touchable() : place.Clickable(),
            glow = glow,
            frame = frame,
            icon = icon,
            plus = plus.Object,
            padlock = frame.Icon("lock", 37).Move(x: 33, y: -29).Object,
            badge = frame.Child("Corner").Fill(-14).Badges(),
        });
    }

    public void LoadState(TalentSlotData slot)
    {
        Slot = slot;
        var isInTree = ViewMode == TalentTreeSlotViewMode.Tree;
        // In the popup a talent looks chosen whatever its state, so that it is displayed bright
        // even when locked.
        var state = ViewMode == TalentTreeSlotViewMode.Popup ? TalentFrameState.Chosen : slot.State switch
        {
            TalentTreeSlotState.Unlocked => TalentFrameState.Chosen,
            TalentTreeSlotState.Available or TalentTreeSlotState.Free => TalentFrameState.Free,
            TalentTreeSlotState.Unavailable => TalentFrameState.Missed,
            _ => TalentFrameState.Ahead,
        };
        var isBright = state is TalentFrameState.Chosen or TalentFrameState.Free;
        frame.Show(new TalentFrame(state));
        // Only chosen talents in the tree are enlarged. Elsewhere the scale brings the frame back
        // to the slot's size: 1 for 94 or 150, less than 1 below SmallestDrawn.
        frame.Object.Scale = new(isInTree && state == TalentFrameState.Chosen ? ChosenScale : Object.Size.X / frame.Object.Size.X);
        // A talent without an icon of its own gets a star. A slot without a talent, such as a tier
        // with no choice yet, shows a plus if it is bright and a lock if not.
        icon.Show(new IconPicture(slot.Talent is { } talent ? talent.IconRef ?? "star" : isBright ? "plus" : "lock", Opacity: isBright ? 1 : .4f));
        // Previews have no glow; elsewhere it is golden for chosen talents and green for those
        // that can be taken.
        if (glow.Object.SetActiveState(isBright && ViewMode != TalentTreeSlotViewMode.Preview))
            glow.Show(new Glow(state == TalentFrameState.Chosen ? 0xFFD23E : 0x8FF06A, .55f));
        // The plus and the padlock belong to the tree alone and exclude each other, as they need
        // different states.
        plus.SetActive(isInTree && state == TalentFrameState.Free);
        padlock.SetActive(isInTree && state == TalentFrameState.Ahead);
    }
}

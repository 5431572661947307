/*
 * Represents one army in a PlayerWaveArmyPicker, with a toggle in the picker's group and a cross
 * for defeat. The picker sets defeated on each load, and may then hide the cross and play
 * setDefeatedAnimated after a delay.
 */
using Engine;
using Engine.Building;
using Engine.Input;
using Game.Kit;
using Game.Widgets.Flights;

namespace Game.Spare;

public sealed class PlayerWaveArmyPickerItem : Component
{
    public required Toggle toggle { get; init; }
    public required SceneObject defeatedImage { get; init; }

    /// <summary>
    /// Keeps the cross and the button in step: a defeated army can't be clicked. The toggle's
    /// object must have a Button.
    /// </summary>
    public bool defeated
    {
        get;
        set
        {
            field = value;
            defeatedImage.SetActive(value);
            toggle.Object.Get<Button>()!.Interactable = !value;
        }
    }

    public static PlayerWaveArmyPickerItem Build(SceneObject root, ToggleGroup group)
    {
        root.Center(67, 61);
        return root.Add(new PlayerWaveArmyPickerItem { toggle = root.Filter("army", group), defeatedImage = root.Icon("close", 52).Object });
    }

    public Task setDefeatedAnimated()
    {
        // Activates the cross first, since the picker may have hidden it before the animation.
        defeated = true;
        return ImpactScaleTween.Of(defeatedImage).Hit(impactPercent: 1.8f);
    }
}

/*
 * Lets UnlockableHudElementController show, hide or disable an element without knowing what it
 * consists of. The base class only switches the object on and off, and subclasses define what
 * disabled looks like.
 */
using Engine;
using Game.Kit;
using Game.Widgets.Hints;

namespace Game.Widgets.Unlocks;

public abstract class BaseUnlockableHudElementView : Component
{
    public virtual void ShowElement() => Object.SetActive(true);

    public void HideElement() => Object.SetActive(false);

    /// <summary>
    /// Does nothing unless overridden, so the element stays as visible or hidden as it was before.
    /// </summary>
    public virtual void DisableElement() { }
}

public sealed class SimpleHideUnlockableHudElementView : BaseUnlockableHudElementView;

/// A button that is grey while the feature is locked. A click then shows the reason.
public sealed class ActionButtonUnlockableHudElementView(ActionButton button, TooltipHandler? tooltipHandler = null) : BaseUnlockableHudElementView
{
    public override void ShowElement() => Offer(isOpen: true);

    public override void DisableElement() => Offer(isOpen: false);

    void Offer(bool isOpen)
    {
        // Needed for the disabled state too, because HideElement may have switched the object off
        // earlier.
        Object.SetActive(true);
        button.Interactable = isOpen;
        // The tooltip gives the reason for the lock, so it is on exactly while the button can't be
        // used.
        tooltipHandler?.Enabled = !isOpen;
    }
}

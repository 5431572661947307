/*
 * Listens to the character's status and health events and keeps one status at a time on display,
 * as an animator flag, a lingering effect or both. Init subscribes after the new character is set,
 * and StopEffects unsubscribes before it ends the display. Adding or removing a status leads to
 * ShowLastStatus, which replaces the display.
 */
using Game.Avatars.Vfx;
using Game.Characters;
using Game.Characters.Statuses;

namespace Game.Avatars;

/// The part that shows a character's statuses on its avatar. Only the latest one with an animation or effect is visible.
partial class HeroAnimations
{
    /// <summary>
    /// Null while nothing is subscribed. Keeps the object whose events were subscribed, so that the
    /// same one is unsubscribed.
    /// </summary>
    CharacterContextData? watched;
    CharacterStatus? currentAnimatingStatus;
    /// <summary>
    /// Can be null while a status is shown, as for big characters.
    /// </summary>
    VfxInstance? currentStatusVfx;

    public void SetHeroStatusAnimation(StatusAnimationType animationType, bool isEnabled)
    {
        if (animationType == StatusAnimationType.Sleeping) SetIsSleeping(isEnabled);
        else if (animationType == StatusAnimationType.Frozen) SetIsFrozen(isEnabled);
        else if (animationType == StatusAnimationType.Stunned) SetIsStunned(isEnabled);
    }

    /// Shows new statuses as soon as they are added. Existing ones are not shown, since after a battle characters still have those from its end.
    void SubscribeStatusAnimationsEvents()
    {
        if (Character is null) return;
        watched = Character.ContextData;
        watched.OnStatusAdded += OnNewStatusAdded;
        watched.OnStatusRemoved += OnStatusRemoved;
        Character.OnHealthChanged += OnHealthChanged;
    }

    /// <summary>
    /// Must run while Character is still the subscribed one, so Init calls StopEffects before
    /// replacing it. Further calls do nothing.
    /// </summary>
    void UnsubscribeStatusAnimationsEvents()
    {
        if (watched is null) return;
        watched.OnStatusAdded -= OnNewStatusAdded;
        watched.OnStatusRemoved -= OnStatusRemoved;
        Character!.OnHealthChanged -= OnHealthChanged;
        watched = null;
    }

    void OnNewStatusAdded(CharacterStatus newStatus)
    {
        // A technical status never equals LastStatus, so adding one changes nothing.
        if (newStatus == LastStatus()) ShowLastStatus();
    }

    /// <summary>
    /// Falls back to the latest remaining status: if Stunned ends while an earlier Frozen is still
    /// there, the avatar appears frozen again.
    /// </summary>
    void OnStatusRemoved(CharacterStatus removedStatus)
    {
        if (removedStatus != currentAnimatingStatus) return;
        StopAnimatingCurrentStatus();
        ShowLastStatus();
    }

    void OnHealthChanged()
    {
        if (!Character!.IsAlive) StopAnimatingCurrentStatus();
    }

    CharacterStatus? LastStatus() => watched!.CharacterStatuses.FindLast(static status => !status.BaseData.IsTechnicalStatus);

    void ShowLastStatus()
    {
        // Showing the current status again would restart its effect, and a dead character shows
        // none.
        if (LastStatus() is not { BaseData: var data } status || status == currentAnimatingStatus || !Character!.IsAlive) return;
        // A status without animation and effect leaves the display as it is.
        if (data is { StatusVFXRef: null, StatusAnimation: StatusAnimationType.None }) return;
        // Must come before the assignment, because it clears currentAnimatingStatus.
        StopAnimatingCurrentStatus();
        currentAnimatingStatus = status;
        SetHeroStatusAnimation(data.StatusAnimation, true);
        if (!avatar.BaseData.IsBigCharacter) currentStatusVfx = StartVfxAndReturnInstance(data.StatusVFXRef, data.OverrideStatusVFXPos);
    }

    void StopAnimatingCurrentStatus()
    {
        if (currentAnimatingStatus is null) return;
        SetHeroStatusAnimation(currentAnimatingStatus.BaseData.StatusAnimation, false);
        // The effect was started as a lingering one, which continues until it is faded out.
        currentStatusVfx?.FadeAway();
        (currentAnimatingStatus, currentStatusVfx) = (null, null);
    }
}

/*
 * Passes the states and events of an avatar to its animator as named flags, numbers and triggers.
 * Code that plays an attack or a hit sets the number for its type first and then fires the
 * trigger. After Init has reset the animator, ReloadAnimationParams sets the flyer flag and the
 * idle variant again.
 */
namespace Game.Avatars;

/// The part that sets the parameters of the animator. Its methods return false if the parameter doesn't exist.
partial class HeroAnimations
{
    /// <summary>
    /// Walking sets this for its whole duration, while AnimateMovementManually, which runs in every
    /// frame, calls it only when the state changes.
    /// </summary>
    public bool SetIsMoving(bool value) => Animator.SetFlag("isMoving", value);
    public bool SetIsFlyer(bool value) => Animator.SetFlag("isFlyer", value);
    public bool SetIsCelebrating(bool value) => Animator.SetFlag("isCelebrating", value);
    public bool SetIsTraining(bool value) => Animator.SetFlag("isTraining", value);
    public bool SetIsMining(bool value) => Animator.SetFlag("isMining", value);
    public bool SetIsSleeping(bool value) => Animator.SetFlag("isSleeping", value);
    public bool SetIsFrozen(bool value) => Animator.SetFlag("isFrozen", value);
    public bool SetIsStunned(bool value) => Animator.SetFlag("isStunned", value);
    public bool SetAttackType(int value) => Animator.SetNumber("attackType", value);
    /// <summary>
    /// Takes a DamageType as a number: a hit that is both critical and blocked arrives as 1, since
    /// critical is checked first.
    /// </summary>
    public bool SetTakeDamageType(int value) => Animator.SetNumber("takeDamageType", value);
    /// <summary>
    /// Also remembers the variant in idleAnimationVariant, from which ReloadAnimationParams
    /// restores it.
    /// </summary>
    public bool SetIdleVariant(IdleAnimationVariant value) => Animator.SetNumber("idleVariant", (int)(idleAnimationVariant = value));

    /// <summary>
    /// AnimateHeroDeath waits a frame and clears isMoving before this.
    /// </summary>
    public bool TriggerDieOnce() => Animator.SetTrigger("dieOnce");
    public bool TriggerRespawnOnce() => Animator.SetTrigger("respawnOnce");
    public bool TriggerAttackOnce() => Animator.SetTrigger("attackOnce");
    public bool TriggerTakeDamageOnce() => Animator.SetTrigger("takeDamageOnce");
    public bool TriggerRiseFromDeathOnce() => Animator.SetTrigger("riseFromDeathOnce");
    public bool TriggerPrepareOnce() => Animator.SetTrigger("prepareOnce");
    public bool TriggerEvolveOnce() => Animator.SetTrigger("evolveOnce");
    public bool TriggerVictoryOnce() => Animator.SetTrigger("victoryOnce");
    public bool TriggerCelebrateOnce() => Animator.SetTrigger("celebrateOnce");
    public bool TriggerLevelUpOnce() => Animator.SetTrigger("levelUpOnce");
    public bool TriggerSacrificeLevelUpOnce() => Animator.SetTrigger("sacrificeLevelUpOnce");
    public bool TriggerSayHiOnce() => Animator.SetTrigger("sayHiOnce");
    /// <summary>
    /// The parameter has no "Once" in its name, unlike the method.
    /// </summary>
    public bool TriggerChargeCelebrateOnce() => Animator.SetTrigger("chargeCelebrate");
    public bool TriggerCelebrateSacrificeOnce() => Animator.SetTrigger("Celebrate_Sacrifice");
    public bool TriggerGachaRevealOnce() => Animator.SetTrigger("gachaRevealOnce");

    public void MiningAnimation(bool isMining) => SetIsMining(isMining);
}

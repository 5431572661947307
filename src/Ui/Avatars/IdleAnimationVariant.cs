/*
 * Tells two idle animations apart; an unset value means Default.
 */
namespace Game.Avatars;

public enum IdleAnimationVariant { Default = 0, Variant1 = 1 }

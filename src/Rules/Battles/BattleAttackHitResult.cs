/*
 * Carries the damage and flags of one attack hit as an immutable value, compared by content.
 */
namespace Game.Battles;

public readonly record struct BattleAttackHitResult(int damage, bool isCritical, bool isBlocked);

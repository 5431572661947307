/*
 * Carries a hit's damage and flags to AnimateCharacterHit for display.
 */
namespace Game.Battles.Atomics;

public readonly record struct BattleAttackHitResult(int damage, bool isCritical, bool isBlocked);

/*
 * Tells listeners about level gains and prestige starts of the local player, and requests the
 * level-up screen, as immutable values.
 */
namespace Game.Players;

public readonly record struct LocalPlayerLeveledUpSignal(int StartLevel, int EndLevel);

public readonly record struct LocalPlayerPrestigeStartedSignal(int Prestige);

public readonly record struct LocalPlayerPrestigeLeveledUpSignal(int Prestige, int StartLevel, int EndLevel);

public readonly record struct ShowLevelUpScreenSignal;

namespace Game.Campaign;

/// The experience that a hero has from one battle, and what boosts added to it.
public readonly record struct GainedRewards(int Xp, int BonusXp);

using Game.Rewards;

namespace Game.Summons.Reveal;

/// Shows who has come: a show only, which may be cut off at any moment.
public interface ISummonAnimationUIController
{
    /// One after the other, each with a show of their own. Ends when the screen is open.
    Task Reveal(SummonRevealOptions reveal);

    /// All at once. Ends when they have been seen, with false where nobody came; the screen stays until it is closed.
    Task<bool> RevealMany(SummonRevealOptions reveal);

    void CloseCurrentAnimation();

    /// Somebody who was given elsewhere.
    Task PerformSummonAnimationOnly(SummonOutcome report, Action? onAnimationDismissed = null) => Reveal(new(Task.FromResult<SummonOutcome?>(report))
    {
        Nest = report.Rewards.Any(given => given.Reward.AsCharacterBaseData?.IsDragon == true) ? DragonSummonBackgroundType.Common : null,
        OnDismissed = onAnimationDismissed,
    });
}

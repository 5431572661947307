using Game.Rewards;

namespace Game.Summons.Reveal;

/// Shows the results of a summon. Everything is already given and saved, so the animation can be interrupted at any time.
public interface ISummonAnimationUIController
{
    /// Shows the summoned characters one after another, each with its own animation. Completes when the screen is open.
    Task Reveal(SummonRevealOptions reveal);

    /// Shows all summoned characters at once. Completes when the player has seen them, with false if the summon failed. The screen stays open until it is
    /// closed.
    Task<bool> RevealMany(SummonRevealOptions reveal);

    void CloseCurrentAnimation();

    /// Plays the summoning animation for characters that the player has already received, for example from a fusion.
    Task PerformSummonAnimationOnly(SummonOutcome outcome, Action? onAnimationDismissed = null) => Reveal(new(Task.FromResult<SummonOutcome?>(outcome))
    {
        Nest = outcome.Rewards.Any(grantedReward => grantedReward.Reward.AsCharacterBaseData?.IsDragon == true) ? DragonSummonBackgroundType.Common : null,
        OnDismissed = onAnimationDismissed,
    });
}

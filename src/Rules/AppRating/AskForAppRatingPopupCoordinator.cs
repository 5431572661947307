/*
 * Decides whether the rating popup is due and requests it by a signal, with a flag in the player's
 * data preventing repeats.
 */
using Game.News;
using Game.Players;
using Game.StaticData;
using Infrastructure.Signals;

namespace Game.AppRating;

public readonly record struct RateUsPopupRequestedSignal;

/// Asks each player once to rate the game, when he has reached a certain level.
public sealed class AskForAppRatingPopupCoordinator(IProjectContextSignalBus signals, ILocalPlayerProvider localPlayerProvider, GameConfiguration configuration)
    : IPopupStep
{
    public bool DidAskForRatingAlready => localPlayerProvider.LocalPlayer?.data.didShowAskForRatingPopup == true;
    /// <summary>
    /// Without a local player the comparison with null is false, so TryShow can rely on the player
    /// being there.
    /// </summary>
    public bool ShouldAskForRating => localPlayerProvider.LocalPlayer?.Level >= configuration.playerLevelToAskForRating && !DidAskForRatingAlready;

    public PopupPriority Place => PopupPriority.Rating;

    public bool TryShow()
    {
        if (!ShouldAskForRating) return false;
        // Set when the popup is requested, whatever the player answers.
        localPlayerProvider.LocalPlayer!.data.didShowAskForRatingPopup = true;
        signals.TryFire(new RateUsPopupRequestedSignal());
        return true;
    }
}

using Game.Battles;
using Game.News;
using Game.Players;
using Game.StaticData;
using Infrastructure.Signals;

namespace Game.AppRating;

/// The player shall be asked how he likes the game.
public readonly record struct RateUsPopupRequestedSignal;

/// Asks each player once, when he has seen enough of the game, and not with a defeat fresh in his mind.
public sealed class AskForAppRatingPopupCoordinator(IProjectContextSignalBus signals, ILocalPlayerProvider localPlayerProvider, GameConfiguration configuration)
    : ListeningService, IPopupStep
{
    bool wasBeaten;

    public bool DidAskForRatingAlready => localPlayerProvider.LocalPlayer?.data.didShowAskForRatingPopup == true;
    public bool ShouldAskForRating => localPlayerProvider.LocalPlayer?.Level >= configuration.playerLevelToAskForRating && !DidAskForRatingAlready;

    public PopupPlace Place => PopupPlace.Rating;

    public override void Initialize() => listening.To<BattleCompletedSignal>(signals, battle => wasBeaten = battle.result != BattleInfoResult.Victory);

    public bool TryShow()
    {
        if (!ShouldAskForRating || wasBeaten) return false;
        localPlayerProvider.LocalPlayer!.data.didShowAskForRatingPopup = true;
        signals.TryFire(new RateUsPopupRequestedSignal());
        return true;
    }
}

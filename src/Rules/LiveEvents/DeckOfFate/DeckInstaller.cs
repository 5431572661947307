/*
 * Binds DeckCardRewardManager in the project's container through BindAll.
 */
using Infrastructure.Wiring;

namespace Game.LiveEvents.DeckOfFate;

sealed class DeckInstaller : ProjectInstaller
{
    public override void Install(Container services) => services.BindAll<DeckCardRewardManager>();
}

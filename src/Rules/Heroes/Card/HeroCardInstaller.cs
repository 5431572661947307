/*
 * Registers the services behind the hero card and its training bar; whoever asks for
 * ICharacterCardUIController gets the implementation that opens the card by a signal.
 */
using Game.Heroes.Training;
using Infrastructure.Wiring;

namespace Game.Heroes.Card;

sealed class HeroCardInstaller : ProjectInstaller
{
    public override void Install(Container services)
    {
        services.Bind<HeroCardViewModel.Factory>();
        services.Bind<HeroCardSuggestionsProvider>();
        services.Bind<CharacterTrainingBarViewModel>();
        services.Bind<CharacterTrainingGoldCostCalculator>();
        services.Bind<ICharacterCardUIController, InterimCharacterCardUIController>();
    }
}

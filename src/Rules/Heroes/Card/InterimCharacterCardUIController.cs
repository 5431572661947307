/*
 * Opens the hero card by translating the requested state into a view mode, building the view model
 * and firing it in a HeroCardSignal.
 */
using Infrastructure.Signals;
using static Game.Heroes.Card.ICharacterCardUIController;

namespace Game.Heroes.Card;

public sealed class InterimCharacterCardUIController(IProjectContextSignalBus signals, HeroCardViewModel.Factory cards) : ICharacterCardUIController
{
    public void Show(MakeshiftCharacterCardArgs args)
    {
        var mode = args.state switch
        {
            CardStates.Upgrade => CardViewMode.Editable,
            CardStates.ShardSummon => CardViewMode.Shards,
            CardStates.ViewAndManage or CardStates.Recruit or CardStates.ReadOnly or CardStates.Offer => CardViewMode.ViewOnly,
            _ => throw new ArgumentOutOfRangeException(nameof(args), args.state, null),
        };
        // Without a current character and with an empty list, no signal is fired.
        if ((args.currCharacter ?? args.charactersToLoad.ElementAtOrDefault(0)) is not { } first) return;
        var card = cards.Create(first, args.charactersToLoad, mode);
        // Set before firing, so that listeners receive a card that already has its handler.
        card.OnPerformActionRequested = args.onPerformActionHandler;
        signals.Fire(new HeroCardSignal(card));
    }
}

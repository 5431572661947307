using Game.Characters;

namespace Game.Heroes.Card;

/// The way to the card for those who tell what they are about, and leave its mode to it.
public interface ICharacterCardUIController
{
    enum CardStates { ViewAndManage, Recruit, Upgrade, ReadOnly, Offer, ShardSummon }

    void Show(MakeshiftCharacterCardArgs args);
}

/// Without a current character the first of the list is shown.
public readonly record struct MakeshiftCharacterCardArgs(IReadOnlyList<ICharacter> charactersToLoad, ICharacterCardUIController.CardStates state,
    ICharacter? currCharacter = null, Action<ICharacter>? onPerformActionHandler = null);

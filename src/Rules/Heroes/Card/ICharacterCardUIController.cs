using Game.Characters;

namespace Game.Heroes.Card;

/// Opens the hero card for a certain purpose, which determines its mode.
public interface ICharacterCardUIController
{
    enum CardStates { ViewAndManage, Recruit, Upgrade, ReadOnly, Offer, ShardSummon }

    void Show(MakeshiftCharacterCardArgs args);
}

/// If no current character is given, the first one of the list is shown.
public readonly record struct MakeshiftCharacterCardArgs(IReadOnlyList<ICharacter> charactersToLoad, ICharacterCardUIController.CardStates state,
    ICharacter? currCharacter = null, Action<ICharacter>? onPerformActionHandler = null);

using Game.Characters;

namespace Game.Heroes.Card;

/// Opens the hero card for callers who only name their purpose. The mode of the card follows from that.
public interface ICharacterCardUIController
{
    enum CardStates { ViewAndManage, Recruit, Upgrade, ReadOnly, Offer, ShardSummon }

    void Show(MakeshiftCharacterCardArgs args);
}

/// Without a current character the first of the list is shown.
public readonly record struct MakeshiftCharacterCardArgs(IReadOnlyList<ICharacter> charactersToLoad, ICharacterCardUIController.CardStates state,
    ICharacter? currCharacter = null, Action<ICharacter>? onPerformActionHandler = null);

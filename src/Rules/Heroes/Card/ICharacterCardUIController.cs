using Game.Characters;

namespace Game.Heroes.Card;

/// Opens the hero card for a certain purpose, which determines its mode.
public interface ICharacterCardUIController
{
    enum CardStates { ViewAndManage, Recruit, Upgrade, ReadOnly, Offer, ShardSummon }

    void Show(MakeshiftCharacterCardArgs args);
}

/// The characters that the opened hero card can show, its mode, and what happens when its button is clicked. Without currCharacter, the first one is shown.
public readonly record struct MakeshiftCharacterCardArgs(IReadOnlyList<ICharacter> charactersToLoad, ICharacterCardUIController.CardStates state,
    ICharacter? currCharacter = null, Action<ICharacter>? onPerformActionHandler = null);

using Game.Characters;

namespace Game.Heroes.Card;

/// Opens the screen with a hero's details. Its mode determines what the player can do there, for example upgrade the hero or summon him for shards.
public interface ICharacterCardUIController
{
    enum CardStates { ViewAndManage, Recruit, Upgrade, ReadOnly, Offer, ShardSummon }

    void Show(MakeshiftCharacterCardArgs args);
}

/// The characters that the opened hero card can show, its mode, and what happens when its button is clicked. Without currCharacter, the first one is shown.
public readonly record struct MakeshiftCharacterCardArgs(IReadOnlyList<ICharacter> charactersToLoad, ICharacterCardUIController.CardStates state,
    ICharacter? currCharacter = null, Action<ICharacter>? onPerformActionHandler = null);

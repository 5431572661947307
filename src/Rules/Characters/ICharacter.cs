using Game.Characters.Definitions;
using Game.Characters.Growth;
using Game.Players;

namespace Game.Characters;

/// A hero, dragon, enemy or object on the board, in and outside of battle. Members that can be derived from these are extension methods.
public partial interface ICharacter : IPerTierCharacterData
{
    CharacterBaseData BaseData { get; }
    CharacterData Data { get; }

    /// The current health, statuses and abilities. Each battle has its own.
    CharacterContextData ContextData { get; }

    IPlayer? Player { get; set; }
    string DisplayName { get; }

    event Action? OnHealthChanged;
    event Action? OnShieldsChanged;
    event Action? OnStatusesChanged;

    int CurrHealth { get; set; }
    int CurrShields { get; set; }

    /// Gives the character a separate state, so that a battle can change its statuses, cooldowns and health.
    void SetCharacterCustomContextData(CharacterContextData contextData);
}

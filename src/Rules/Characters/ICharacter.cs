using Game.Characters.Definitions;
using Game.Characters.Growth;
using Game.Players;

namespace Game.Characters;

/// Every hero, dragon, enemy and thing on a board, at home and in battle. What follows from these members alone stands in
/// the extension files beside.
public partial interface ICharacter : IPerTierCharacterData
{
    CharacterBaseData BaseData { get; }
    CharacterData Data { get; }

    /// Health, statuses and abilities as they are now; each battle has its own.
    CharacterContextData ContextData { get; }

    IPlayer? Player { get; set; }
    string DisplayName { get; }

    event Action? OnHealthChanged;
    event Action? OnShieldsChanged;
    event Action? OnStatusesChanged;

    int CurrHealth { get; set; }
    int CurrShields { get; set; }

    /// Lets a battle bring statuses, cooldowns and wounds of its own.
    void SetCharacterCustomContextData(CharacterContextData contextData);
}

using Game.Characters;
using Game.Characters.Talents;

namespace Game.Talents;

/// Manages the talents of heroes. Changes check the current state first, and return false if they aren't possible.
public interface ITalentsManager
{
    /// The talent tree of a character. Null if there is none for the character's role. With ViewOnly, the talents can't be changed.
    HeroTalentTree? GetTalents(ICharacter character, TalentTreeViewMode viewMode);

    bool HandleTalentPurchase(ICharacter character, CharacterTalentBaseData talent, int tier);
    bool HandleFreeTalentUnlock(ICharacter character, CharacterTalentBaseData talent, int tier);

    /// Replaces the talent that the character has in this tier of the talent tree, and takes the price in diamonds. False if the talent can't be selected or
    /// the player can't pay.
    bool HandleSwitchTalent(ICharacter character, CharacterTalentBaseData newTalent, int tier);

    bool HasEnoughResourcesForTalentSwitch(TierTalentCosts talentCosts);
    bool HasEnoughResourcesForTalentPurchase(CharacterRoleCategory characterRoleCategory, TierTalentCosts talentCosts);

    /// True if the talent can be selected now and the player has enough runes.
    bool CanChoose(TalentSlotData slot) => slot.State == TalentTreeSlotState.Free
        || slot.State == TalentTreeSlotState.Available && HasEnoughResourcesForTalentPurchase(slot.Category, slot.Costs);

    /// The number of missing runes that can be made from smaller ones. 0 if none is missing.
    int CountMixable(CharacterRoleCategory characterRoleCategory, TierTalentCosts talentCosts);
}

/// Fired when a talent was selected and saved.
public readonly record struct TalentChosenSignal(ICharacter Character, int Tier);

using Game.Characters;
using Game.Characters.Talents;

namespace Game.Talents;

/// The deeds look at the tree as it is now: asked twice, or without the means, they change nothing and say false.
public interface ITalentsManager
{
    /// None for a role without a tree.
    HeroTalentTree? GetTalents(ICharacter character, TalentTreeViewMode viewMode);

    bool HandleTalentPurchase(ICharacter character, CharacterTalentBaseData talent, int tier);
    bool HandleFreeTalentUnlock(ICharacter character, CharacterTalentBaseData talent, int tier);

    /// Takes the diamonds, too.
    bool HandleSwitchTalent(ICharacter character, CharacterTalentBaseData newTalent, int tier);

    bool HasEnoughResourcesForTalentSwitch(TierTalentCosts talentCosts);
    bool HasEnoughResourcesForTalentPurchase(CharacterRoleCategory characterRoleCategory, TierTalentCosts talentCosts);

    /// It is the tier's turn, and the runes are there.
    bool CanChoose(TalentSlot slot) => slot.State == TalentTreeSlotState.Free
        || slot.State == TalentTreeSlotState.Available && HasEnoughResourcesForTalentPurchase(slot.Category, slot.Costs);

    /// How many of the missing runes the mixer could make of the next smaller ones; 0 where none is missing.
    int CountMixable(CharacterRoleCategory characterRoleCategory, TierTalentCosts talentCosts);
}

/// The hero has a new talent in this tier, and it is saved.
public readonly record struct TalentChosenSignal(ICharacter Character, int Tier);

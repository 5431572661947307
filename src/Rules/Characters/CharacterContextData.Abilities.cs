using Game.Battles.Auras;
using Game.Battles.Flow;
using Game.Characters.Abilities;
using Game.Characters.Talents;

namespace Game.Characters;

public sealed partial class CharacterContextData
{
    readonly AbilityLikeItems<CharacterAbility> abilities = new();
    readonly AbilityLikeItems<CharacterTrait> traits = new();
    readonly AbilityLikeItems<CharacterTalent> talents = new();
    readonly List<CharacterAura> auras = [];
    readonly List<CharacterTrait> changingTraits = [];

    /// All abilities, traits and talents of the character.
    readonly List<CharacterAbility> everything = [];

    public CharacterAbility? MoveAbility { get; set; }

    /// The abilities that the character has already unlocked. AllCharacterAbilities also contains the others.
    public List<CharacterAbility> CharacterAbilities => abilities.Active;
    public List<CharacterTrait> CharacterTraits => traits.Active;
    public List<CharacterTalent> CharacterTalents => talents.Active;
    public IEnumerable<CharacterAura> CharacterAuras => auras.Where(aura => character.Rank >= aura.UnlockAtRank);

    public IReadOnlyList<CharacterAbility> AllCharacterAbilities => abilities.All;
    public IReadOnlyList<CharacterTrait> AllCharacterTraits => traits.All;
    public IReadOnlyList<CharacterTalent> AllCharacterTalents => talents.All;
    public IReadOnlyList<CharacterAura> AllCharacterAuras => auras;

    /// Reserves room in the character's lists of abilities, traits and talents, since characters are created for every battle.
    public void EnsureCapacity(int abilitiesCount, int traitsCount, int talentsCount)
    {
        abilities.EnsureCapacity(abilitiesCount);
        traits.EnsureCapacity(traitsCount);
        talents.EnsureCapacity(talentsCount);
        everything.Capacity = abilitiesCount + traitsCount + talentsCount;
    }

    public void AddAbility(CharacterAbility ability) => Add(abilities, ability);

    public void AddTrait(CharacterTrait trait)
    {
        Add(traits, trait);
        TakeEffect(trait);
    }

    public void AddTalent(CharacterTalent talent)
    {
        Add(talents, talent);
        TakeEffect(talent);
    }

    public void AddAura(CharacterAura aura) => auras.Add(aura);

    public void RemoveTalent(string talentId)
    {
        talents.Active.RemoveAll(talent => talent.Id == talentId);
        talents.All.RemoveAll(talent => talent.Id == talentId);
        everything.RemoveAll(item => item is CharacterTalent talent && talent.Id == talentId);
        changingTraits.RemoveAll(trait => trait is CharacterTalent && trait.BaseData.Id == talentId);
        MarkModifierCacheDirty();
    }

    /// Checks whether the conditions of talents and traits still hold. True if that has changed.
    public bool UpdateTraits(BattleEngineUtils battle)
    {
        if (changingTraits.Count == 0) return false;
        var hasChanged = false;
        foreach (var trait in changingTraits) hasChanged |= trait.UpdateActivity(battle);
        if (!hasChanged) return false;
        MarkModifierCacheDirty();
        LimitHealth();
        return true;
    }

    /// Unlocks all abilities that the character's rank and ascension allow. Called after either has increased.
    public void UnlockAbilitiesIfApplicable()
    {
        abilities.Unlock();
        traits.Unlock();
        awaitedEvents = null;
        changingTraits.Clear();
        foreach (var talent in talents.Active)
            if (!talent.IsAlwaysActive) changingTraits.Add(talent);
        foreach (var trait in traits.Active)
            if (!trait.IsAlwaysActive) changingTraits.Add(trait);
        MarkModifierCacheDirty();
    }

    public bool IsAbilityAvailable(CharacterAbility ability)
    {
        var data = ability.AbilityFixedData;
        return (data.Cooldown == 0 || ability.CurrentCooldown <= 0)
            && !ability.IsDisabled
            && (data.MaxUses == 0 || ability.Uses < data.MaxUses)
            && (data.MaxUsesPerTeamTurn == 0 || ability.UsesThisTurn < data.MaxUsesPerTeamTurn);
    }

    /// Sets an ability's cooldown. An ability without any uses left keeps its old one.
    public void SetAbilityCooldown(CharacterAbility ability, int cooldown)
    {
        var maxUses = ability.AbilityFixedData.MaxUses;
        if (maxUses == 0 || ability.Uses < maxUses) ability.CurrentCooldown = cooldown;
    }

    public void MarkAbilityUsed(CharacterAbility ability)
    {
        ability.Uses++;
        ability.UsesThisTurn++;
    }

    public void DecreaseAbilityCooldowns()
    {
        foreach (var ability in everything) if (ability.CurrentCooldown > 0) ability.CurrentCooldown--;
    }

    public void ResetAbilitiesUsedThisTurnFlags()
    {
        foreach (var ability in everything) ability.UsesThisTurn = 0;
    }

    /// Copies the cooldowns of all abilities, and how often each was used. Needed when an ability adds a copy of a dead enemy to its user's side.
    public void CopyAbilityStateFrom(CharacterContextData source)
    {
        foreach (var ability in everything)
            if (source.everything.Find(other => other.AbilityFixedData == ability.AbilityFixedData) is { } known)
                (ability.CurrentCooldown, ability.Uses) = (known.CurrentCooldown, known.Uses);
    }

    void Add<T>(AbilityLikeItems<T> items, T item) where T : CharacterAbility
    {
        items.Add(item);
        everything.Add(item);
        awaitedEvents = null;
        MarkModifierCacheDirty();
        if (!item.IsLocked && item.AbilityFixedData.StartWithCooldown) SetAbilityCooldown(item, item.MaxCooldown);
    }

    void TakeEffect(CharacterTrait trait)
    {
        if (trait.IsLocked) return;
        UpdateStatusImmunitiesList(trait.BaseData.StatusImmunities);
        if (!trait.IsAlwaysActive) changingTraits.Add(trait);
    }

    /// While the character's special abilities are blocked, for example by a status, disables all his abilities that have a cooldown.
    void UpdateDisabledAbilities()
    {
        var areBlocked = HoldsModifier(ModifierType.BlockSpecialAbilities);
        foreach (var ability in everything) ability.IsDisabled = areBlocked && ability.Cooldown > 0;
    }
}

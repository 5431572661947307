/*
 * Ties together a character's static base data, saved data and changing context. The constructor
 * and later replacements go through SetCharacterData, which looks up the base data, starts a new
 * context, fills it with talents, traits, abilities and auras, and then heals. Status changes in
 * the context come back through HandleStatusesChanged, which drops cached stats before telling the
 * listeners.
 */
using Game.Characters.Abilities;
using Game.Characters.Definitions;
using Game.Characters.Talents;
using Game.Players;
using Game.Rewards;
using Game.StaticData;

namespace Game.Characters;

/// The class of all characters, in the player's collection, on screens and in battle.
public sealed partial class Character : ExperienceHolder, ICharacter
{
    readonly CharacterDependencies services;

    public Character(CharacterData data, CharacterDependencies services, IPlayer? player = null)
    {
        // Must be set before SetCharacterData, because CreateAbilities reads the talents provider
        // from it.
        this.services = services;
        Player = player;
        SetCharacterData(data);
    }

    /// <summary>
    /// This and the next two properties are filled by SetCharacterData in the constructor, so they
    /// aren't null once a character exists.
    /// </summary>
    public CharacterBaseData BaseData { get; private set; } = null!;
    public CharacterData Data { get; private set; } = null!;
    public CharacterContextData ContextData { get; private set; } = null!;
    public IPlayer? Player { get; set; }

    public event Action? OnHealthChanged;
    public event Action? OnShieldsChanged;
    public event Action? OnStatusesChanged;

    public int Rank => Data.Rank;
    public int AscensionLevel => Data.AscensionLevel;
    public bool IsDragon => BaseData.IsDragon;
    public string DisplayName => string.IsNullOrEmpty(Data.name) ? BaseData.LocalizedName : Data.name;

    public int CurrHealth
    {
        get => ContextData.currentHealth;
        set
        {
            // Setting the same value raises no event. A new value is stored before the event, so
            // handlers already read it. The setter doesn't limit the value to a range.
            if (ContextData.currentHealth == value) return;
            ContextData.currentHealth = value;
            OnHealthChanged?.Invoke();
        }
    }

    public int CurrShields
    {
        get => ContextData.currentShields;
        set
        {
            if (ContextData.currentShields == value) return;
            ContextData.currentShields = value;
            OnShieldsChanged?.Invoke();
        }
    }

    /// Replaces the character's data. Restores full health and removes all statuses.
    public void SetCharacterData(CharacterData data)
    {
        BaseData = DataLoader.gamesStaticData.CharactersBaseData.GetCharacterBaseById(data.baseId);
        // For a character whom this version doesn't know, the saved record isn't touched.
        Data = BaseData.IsSupported ? data : new(BaseData.id, data.level, data.rank, 0);
        // The order matters: CreateAbilities adds to the new context, and healing comes last
        // because the traits and talents just added can change the maximum health.
        SetCharacterCustomContextData(new(this));
        CreateAbilities();
        this.FullHeal();
    }

    public void SetCharacterCustomContextData(CharacterContextData contextData)
    {
        // ContextData is still null on the first call from the constructor. Later, unsubscribing
        // keeps the replaced context from raising this character's events.
        if (ContextData != null) ContextData.OnStatusesChanged -= HandleStatusesChanged;
        ContextData = contextData;
        ContextData.OnStatusesChanged += HandleStatusesChanged;
        // Cached results still contain the effects of the old context.
        InvalidateContextCache();
    }

    public override string ToString() => $"{this.UnLocalizedDisplayName} ({this.CharClass}-{this.BaseId}) l:{Level} r:{Rank} a:{AscensionLevel}";

    /// Creates the character's abilities, traits and talents. A character without abilities gets none of them.
    void CreateAbilities()
    {
        // Also covers a null list. Auras are skipped as well, and MoveAbility stays null.
        if (BaseData.characterAbilities is not { Count: > 0 } abilities) return;
        var (traits, talents) = (BaseData.characterTraits ?? [], services.TalentsDataProvider?.GetTalentsForCharacter(this) ?? []);
        // Missing traits, or a missing talents provider, count as empty lists.
        ContextData.EnsureCapacity(abilities.Count, traits.Count, talents.Count);
        foreach (var talent in talents) if (talent != null) ContextData.AddTalent(new CharacterTalent(talent, this));
        foreach (var trait in traits) ContextData.AddTrait(new CharacterTrait(trait, this));
        foreach (var ability in abilities) ContextData.AddAbility(new CharacterAbility(ability, this));
        foreach (var aura in BaseData.characterAuras) ContextData.AddAura(aura);
        // Kept apart from the context's lists, so it isn't affected when all cooldowns are
        // decreased or abilities are disabled.
        ContextData.MoveAbility = new CharacterAbility(MoveAbility.Data, this);
    }

    void HandleStatusesChanged()
    {
        // Comes first, so that listeners which read stats get the new values.
        InvalidateContextCache();
        OnStatusesChanged?.Invoke();
    }
}

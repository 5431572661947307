/*
 * Builds a player with the game's real services on top of small static data and a fixed clock.
 * Content and clock are replaced first, then the installers fill the container, and at last the
 * player is created and announced as ready. Tests take services through Get and add heroes with
 * Recruit. Restart makes a second household from a serialized copy of the save; its clock starts
 * at noon again, and it must be disposed separately.
 */
using Engine;
using Game.Characters;
using Game.Characters.Abilities;
using Game.Characters.Definitions;
using Game.Installers;
using Game.Players;
using Game.Saves;
using Game.StaticData;
using Infrastructure.Clocks;
using Infrastructure.Values;
using Infrastructure.Wiring;
using MemoryPack;
using Tests.Infrastructure;

namespace Tests.Players;

/// A player at home, served as in the game, on a day that doesn't pass by itself. Nothing reaches the disk.
sealed class Household : IDisposable
{
    public const int ANSA = 18, BRAM = 31, EMBER = 400;

    readonly Scoped<IGameStaticDataContainer>.Scope content;
    readonly Scoped<ITimeProvider>.Scope time;
    readonly Container services = new("Project");

    public Household(PlayerSaveData? save = null)
    {
        // Recruit can rely on these three ids alone. Ember is the one dragon among them.
        content = DataLoader.Replace(new GameStaticDataContainer { CharactersBaseData = new([Hero(ANSA), Hero(BRAM), Hero(EMBER, CharacterTypes.CharacterTypeDragon)]) });
        // Clock is already set here, because property initializers run before the constructor's
        // body.
        time = GameClock.Replace(Clock);
        services.BindInstance(new FrameLoop());
        GameInstallers.Find().Open(services);
        Player = Get<IPlayerFactory>().Create(save ?? new() { playerData = new([], Clock) });
        // The player is set before readiness is triggered, so whoever reacts to it finds him.
        Get<IMutableLocalPlayerProvider>().Set(Player);
        Get<IMutableLocalPlayerProvider>().TriggerReady();
    }

    public FixedClock Clock { get; } = new() { Now = new(2026, 5, 4, 12, 0, 0) };
    public Player Player { get; }

    public T Get<T>() where T : class => services.Get<T>();

    public ICharacter Recruit(int baseId)
    {
        var hero = Get<ICharacterFactory>().CreateWithBaseInitials(baseId, Player);
        Player.AddCharacterToPlayer(hero);
        return hero;
    }

    /// The same player after the game was closed and opened again.
    public Household Restart() => new(MemoryPackSerializer.Deserialize<PlayerSaveData>(MemoryPackSerializer.Serialize(Player.savedData)));

    /// <summary>
    /// The services go first, while their clock and content are still in place; then the scopes
    /// close in the reverse order of their opening.
    /// </summary>
    public void Dispose()
    {
        services.Dispose();
        time.Dispose();
        content.Dispose();
    }

    static CharacterBaseData Hero(int id, CharacterTypes type = CharacterTypes.CharacterTypeHero) => new()
    {
        id = id,
        type = type,
        displayName = $"Hero {id}",
        CharClass = $"hero-{id}",
        charValue = ObjectRarity.Rare,
        classId = CharacterClasses.Force,
        characterAbilities = [new CharacterAbilityBaseData { Id = "strike" }],
        characterTraits = [],
        AutomationSchemaData = new(),
    };
}

/*
 * Builds the game's services in a container for one test. Both public constructors go through the
 * private one, which replaces the content and the clock, binds the fakes and opens the installers;
 * after that one of them shows a ready-made player, while the other runs the game's own start from
 * the disk. Content, clock and random numbers are replaced through scopes beside the container, so
 * they stay replaced until Dispose.
 */
using Backend.Local;
using Engine;
using Engine.Platform;
using Game.Characters;
using Game.Characters.Abilities;
using Game.Characters.Definitions;
using Game.Inbox;
using Game.Installers;
using Game.Players;
using Game.Saves;
using Game.Shell;
using Game.StaticData;
using Infrastructure.Chance;
using Infrastructure.Clocks;
using Infrastructure.Storage;
using Infrastructure.Values;
using Infrastructure.Wiring;
using MemoryPack;
using Tests.Infrastructure;
using Tests.Saves;

namespace Tests.Players;

/// A player at home with the game's services, a fixed clock and fixed random numbers. Nothing is written to a real disk.
sealed class Household : IDisposable
{
    /// <summary>
    /// The ids in the default content below. With other content, they work only if it defines them
    /// too.
    /// </summary>
    public const int ANSA = 18, BRAM = 31, EMBER = 400;

    readonly OverridableValue<IGameStaticDataContainer>.Scope content;
    readonly OverridableValue<ITimeProvider>.Scope time;
    /// <summary>
    /// A field initializer, so it is in force before the constructor body runs.
    /// </summary>
    readonly OverridableValue<IGameRandom>.Scope randomScope = GameRandom.ScopedOverride(3);
    readonly Container services = new("Project", parent: new HeadlessHost().Services);

    /// <summary>
    /// Goes past GameFlow.Init, so Start keeps its default value and says nothing about this
    /// player.
    /// </summary>
    public Household(PlayerSaveData? save = null) : this(other: null, new(), null, null) => Show(Get<IPlayerFactory>().Create(save ?? new() { playerData = new([], Clock) }));

    /// Starts like the game, with the saves on the disk. Without a frame loop, changes are saved at once.
    public Household(FakeDisk disk, DateTime? now = null, IGameStaticDataContainer? content = null, FrameLoop? frameLoop = null) : this(content, disk, frameLoop, now)
    {
        Start = Flow.Init();
        // After any other result no player is ready. A test that then creates or restores a game
        // calls TriggerReady itself.
        if (Start is SaveLoadResult.Continued or SaveLoadResult.New) Get<IMutableLocalPlayerProvider>().TriggerReady();
    }

    Household(IGameStaticDataContainer? other, FakeDisk disk, FrameLoop? frameLoop, DateTime? now)
    {
        Clock.Now = now ?? Clock.Now;
        // Null takes away the context that the thread had. A caller that needs it afterwards keeps
        // it and sets it again, as GrownPlayer.Grow does.
        SynchronizationContext.SetSynchronizationContext(frameLoop);
        content = DataLoader.Replace(other ?? new GameStaticDataContainer
        {
            CharactersBaseData = new([Hero(ANSA), Hero(BRAM), Hero(EMBER, CharacterTypes.CharacterTypeDragon)]),
        }.With(new InboxMessagesDataObject
        {
            inboxMessages = new Dictionary<InboxMessageId, InboxMessageData> { [InboxMessageId.ArtifactInventoryFull] = new() { title = "Full", message = "No room" } },
        }));
        time = GameClock.Replace(Clock);
        // The services get a loop in any case, even if none was set as the context.
        services.BindInstance(frameLoop ?? new FrameLoop());
        services.BindInstance<IDisk>(disk);
        services.BindCloudInMemory(new FrameLoop());             // its frames never run, so there is no online world
        var installers = new InstallerSet(typeof(Container).Assembly, typeof(Scene).Assembly, typeof(KingdomInstaller).Assembly);
        services.BindInstance(installers);
        // Comes last, so that the installers find the replaced content and clock and the instances
        // bound above.
        installers.Open(services);
    }

    public SaveLoadResult Start { get; }
    public GameFlow Flow => Get<GameFlow>();
    public ISaveGameService Saves => Get<ISaveGameService>();
    public FixedClock Clock { get; } = new() { Now = new(2026, 5, 4, 12, 0, 0) };
    /// <summary>
    /// Looked up at each access, since creating or restoring a game can put another player in
    /// place.
    /// </summary>
    public Player Player => (Player)Get<ILocalPlayerProvider>().LocalPlayer!;

    public T Get<T>() where T : class => services.Get<T>();

    /// Creates another instance of a class, optionally with other dependencies than those of the game.
    public T Create<T>(params ReadOnlySpan<object> neighbours) where T : class => services.Create<T>(neighbours);

    /// <summary>
    /// The returned character need not be with the player afterwards: a second EMBER becomes
    /// shards, and AllDragons still holds one.
    /// </summary>
    public ICharacter Recruit(int baseId)
    {
        var hero = Get<ICharacterFactory>().CreateWithBaseInitials(baseId, Player);
        Player.AddCharacterToPlayer(hero);
        return hero;
    }

    /// The same player after a restart of the game.
    public Household Restart() => new(MemoryPackSerializer.Deserialize<PlayerSaveData>(MemoryPackSerializer.Serialize(Player.savedData)));

    public void Dispose()
    {
        // The services go first, while the content, clock and random numbers that they may use
        // when they close are still in place.
        services.Dispose();
        randomScope.Dispose();
        time.Dispose();
        content.Dispose();
    }

    void Show(Player player)
    {
        // Set before the signal, so that whoever waits for a ready player finds this one.
        Get<IMutableLocalPlayerProvider>().Set(player);
        Get<IMutableLocalPlayerProvider>().TriggerReady();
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

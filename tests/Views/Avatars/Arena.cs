/*
 * Sets up a played game with bare ground and a camera, on which tests of avatars spawn characters
 * through the real pool. Begin starts an asynchronous flow on the game's loop, and Watch then
 * advances frames until it ends. Effects and Flying read the scene anew at each call, so they can
 * be used from Watch's look to follow what happens.
 */
using System.Numerics;
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Platform;
using Game.Avatars;
using Game.Avatars.Vfx;
using Game.Characters;

namespace Tests.Avatars;

/// Characters on plain ground with a camera, and the game's services.
sealed class Arena
{
    public Arena(bool hasVfxPool = true)
    {
        Host = new PlayedGame().Host;
        // Bound before the hero pool is requested below; tests can leave it out to see avatars
        // without it.
        if (hasVfxPool) Host.Services.Bind<BattleVfxPool>();
        Pool = Host.Services.Get<IHeroesMemoryPool>();
        Ground = Host.Scene.Root.Child("Ground");
        Camera = Ground.Add(new Camera());
    }

    public HeadlessHost Host { get; }
    public IHeroesMemoryPool Pool { get; }
    public SceneObject Ground { get; }
    public Camera Camera { get; }
    public string[] Effects => [.. Ground.GetAll<VfxInstance>(includeInactive: false).Select(effect => effect.Template.Name)];
    public Projectile[] Flying => [.. Ground.GetAll<Projectile>(includeInactive: false).Where(projectile => projectile.isTravelling)];

    public HeroAnimations Spawn(string name, float x = 0, float y = 0, string? tag = null)
    {
        var character = Host.Services.Get<ICharacterFactory>().CreateWithBaseInitials(RealContent.IdOf(name), null);
        character.CurrHealth = 100;
        var config = new IHeroesMemoryPool.Config(RealContent.IdOf(name), Ground) { character = character, locationPosition = new Vector2(x, y) };
        // Runs the host until the pool has delivered, so callers get a finished avatar without
        // awaiting.
        return Host.Run(() => Pool.SpawnHero(config, tag))!.Animations;
    }

    public Task Begin(Func<Task> flow) => Host.Scene.Loop.Begin(flow);

    /// Runs frames until the task is done, and returns its duration in seconds.
    public double Watch(Task flow, Action? look = null)
    {
        // Measured in the loop's time, not real time, in steps of .01. The limit of 20 seconds
        // keeps a flow that never ends from hanging the test.
        var start = Host.Scene.Loop.Time;
        while (!flow.IsCompleted && Host.Scene.Loop.Time < start + 20)
        {
            look?.Invoke();
            Host.Run(seconds: .01);
        }
        // A failed, cancelled or unfinished flow ends the test here, with its status and exception
        // in the message.
        Xunit.Assert.True(flow.IsCompletedSuccessfully, $"{flow.Status} {flow.Exception}");
        return Host.Scene.Loop.Time - start;
    }
}

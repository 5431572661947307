/*
 * Reuses effect instances, grouped by their VfxPoolKey. Acquire takes a waiting instance or
 * creates one and notes it in active; Release moves it under the hidden holder and onto the stack
 * of its key.
 */
using System.Numerics;
using Engine;
using Engine.Building;

namespace Game.Avatars.Vfx;

/// A pool for the visual effects of a battle.
public sealed class BattleVfxPool(Scene gameScene) : IDisposable
{
    /// <summary>
    /// Two positions less than this far apart count as the same: 19 does, 20 doesn't.
    /// </summary>
    const float SamePlace = 20;
    readonly SceneObject holder = gameScene.Root.Child("[BattleVfxPool]").Hidden();
    readonly Dictionary<VfxPoolKey, Stack<VfxInstance>> free = [];
    readonly HashSet<VfxInstance> active = [];
    bool isClosed;

    /// Loads the pictures and sounds of all visual effects, so that none of them delays a frame later.
    public Task Preload() => VfxLibrary.PrepareAll(gameScene.Pictures);

    public VfxInstance Acquire(VfxPoolKey template, SceneObject parent)
    {
        var instance = TakeFree(template) ?? VfxInstance.Create(template, this);
        active.Add(instance);
        return instance.Begin(parent);
    }

    public void Release(VfxInstance instance)
    {
        // Removing it from active first makes a second Release harmless, as the instance would
        // otherwise be stacked twice and lent to two users. A destroyed instance is forgotten
        // here.
        if (!active.Remove(instance) || !instance.IsAlive || isClosed) return;
        holder.Add(instance.Object);
        if (!free.TryGetValue(instance.Template, out var waiting)) free[instance.Template] = waiting = [];
        waiting.Push(instance);
    }

    public bool IsPlayingAt(string? effect, Vector2 place) => active.Any(instance =>
        instance.Template.Name == effect && instance.IsOn && Vector2.Distance(instance.WorldPosition, place) < SamePlace);

    public void Dispose()
    {
        isClosed = true;
        foreach (var instance in active) instance.Object.Destroy();
        holder.Destroy();
    }

    /// <summary>
    /// Instances that were destroyed while waiting are popped and dropped until a living one turns
    /// up.
    /// </summary>
    VfxInstance? TakeFree(VfxPoolKey template)
    {
        if (free.TryGetValue(template, out var waiting))
            while (waiting.TryPop(out var instance))
                if (instance.IsAlive) return instance;
        return null;
    }
}

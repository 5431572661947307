using Engine;
using Engine.Building;
using Infrastructure.Pools;

namespace Game.Widgets.Lists;

/// Reuses the rows of scrolling lists. Several lists can share it if they create their rows from the same template.
public sealed class SmartScrollItemPoolWrapper
{
    readonly VududuzGenericPool<SceneObject> pool;
    SceneObject? content;

    SmartScrollItemPoolWrapper(TemplateInstantiator<Component> template, int poolSize) => pool = new(
        poolSize,
        createObject: () => template.Create(content!, isActive: false).Object,
        despawning: item => item.SetActive(false),
        isValid: item => item.IsAlive,
        lazyInit: true,
        destroying: item => item.Destroy());

    /// Raised when the pool was emptied, so that all lists have lost their rows.
    public event Action? Emptied;

    /// Takes an inactive list row from the pool and makes it a child of `content`.
    public SceneObject Spawn(SceneObject content)
    {
        this.content = content;
        var item = pool.Spawn();
        if (item.Parent != content) content.Add(item);
        return item;
    }

    public void Despawn(SceneObject item) => pool.Despawn(item);

    public void DespawnAll()
    {
        pool.DespawnAll();
        Emptied?.Invoke();
    }

    public void Drain() => pool.Drain();

    public sealed class Factory
    {
        readonly Dictionary<(string, int), SmartScrollItemPoolWrapper> shared = [];

        /// Returns the pool of rows for one of a list's templates. Lists with the same id share the pools of templates with the same index. Without an id,
        /// the rows aren't shared. `poolSize` is the expected number of rows.
        public SmartScrollItemPoolWrapper GetOrCreate(TemplateInstantiator<Component> template, int poolSize, string? id, int templateIndex)
        {
            if (string.IsNullOrEmpty(id)) return new(template, poolSize);
            if (!shared.TryGetValue((id, templateIndex), out var wrapper)) shared[(id, templateIndex)] = wrapper = new(template, poolSize);
            return wrapper;
        }
    }
}

using Engine;
using Engine.Building;
using Infrastructure.Pools;

namespace Game.Pools;

/// The rows of a list: made when they are needed, hidden and kept when not.
public sealed class TemplateListItemManager<T>(TemplateInstantiator<T> template, SceneObject container, int poolSize) where T : Component
{
    readonly VududuzGenericPool<T> pool = new(
        poolSize,
        createObject: () => template.Create(container),
        despawning: item => item.Object.SetActive(false),
        isValid: item => item.IsAlive,
        lazyInit: true,
        destroying: item => item.Object.Destroy());

    /// What is shown, in its order.
    public List<T> Items { get; } = [];

    /// Whoever fills a list counts up from 0; the first index without an item gets a new one at the end.
    public T GetOrCreateItem(int index) => index < Items.Count ? Items[index] : CreateItem();

    public T CreateItem()
    {
        var item = pool.Spawn();
        Items.Add(item);
        item.Object.SetActive(true);
        item.Object.Index = int.MaxValue;
        return item;
    }

    public void DeleteAll()
    {
        pool.DespawnAll();
        Items.Clear();
    }

    public void UnloadAssets()
    {
        DeleteAll();
        pool.Drain();
    }
}

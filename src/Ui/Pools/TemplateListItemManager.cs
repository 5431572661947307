using Engine;
using Engine.Building;
using Infrastructure.Pools;

namespace Game.Pools;

/// Manages the rows of a list. They are created when needed. Rows that are no longer needed are hidden, so that they can be used again later.
public sealed class TemplateListItemManager<T>(TemplateInstantiator<T> template, SceneObject container, int poolSize) where T : Component
{
    readonly VududuzGenericPool<T> pool = new(
        poolSize,
        createObject: () => template.Create(container),
        despawning: item => item.Object.SetActive(false),
        isValid: item => item.IsAlive,
        lazyInit: true,
        destroying: item => item.Object.Destroy());

    /// The list's visible rows in display order.
    public List<T> Items { get; } = [];

    /// Returns the item at this index. An index without an item adds a new one at the end, so lists are filled from 0 upwards.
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

using Engine;
using Engine.Building;

namespace Game.Spare;

/// A pool of objects that are created in advance and found by tag. An object counts as unused while it is inactive.
public sealed class ObjectPooler(params ObjectPoolItem[] itemsToPool) : Component
{
    readonly List<SceneObject> pooledObjects = [];

    /// Returns an unused object with this tag. Null if all objects are in use and no more can be created.
    public SceneObject? GetPooledObject(string tag)
        => pooledObjects.Find(copy => copy is { IsAlive: true, ActiveSelf: false } && copy.Tag == tag)
            ?? (Array.Find(itemsToPool, item => item.shouldExpand && item.objectToPool.Sample.Object.Tag == tag) is { } more ? AddObjectToPool(more) : null);

    protected override void OnCreate()
    {
        foreach (var item in itemsToPool)
            for (var i = 0; i < item.amountToPool; i++) AddObjectToPool(item);
    }

    SceneObject AddObjectToPool(ObjectPoolItem item)
    {
        pooledObjects.Add(item.objectToPool.Create(this, isActive: false).Object);
        return pooledObjects[^1];
    }
}

public sealed record ObjectPoolItem(TemplateInstantiator<Component> objectToPool, int amountToPool, bool shouldExpand = false);

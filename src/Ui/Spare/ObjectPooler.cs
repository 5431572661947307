using Engine;
using Engine.Building;

namespace Game.Spare;

/// Makes copies ahead of time and hands them out by their tags. Who takes one shows it; hidden, it is free again.
public sealed class ObjectPooler(params ObjectPoolItem[] itemsToPool) : Component
{
    readonly List<SceneObject> pooledObjects = [];

    /// None when all are in use and no more may be made.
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

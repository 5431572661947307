/*
 * Lends out labels built from one template and takes them back for reuse. Spawn moves a label from
 * poolContainer to its new parent, and it returns through TakeBack, either by itself when it
 * raises BecameInvisible or with all others through DespawnAll.
 */
using System.Numerics;
using Engine;
using Engine.Building;
using Infrastructure.Pools;

namespace Game.Widgets.FloatingLabels;

/// A pool for labels of one type. Unused ones are children of poolContainer.
sealed class FloatingLabelPool(TemplateInstantiator<FloatingLabel> template, SceneObject poolContainer)
{
    const int MaxWaiting = 16;
    /// <summary>
    /// Created on first use, as it needs the instance's own methods. Labels can be destroyed
    /// together with a parent they were lent to, hence the check that they are alive.
    /// </summary>
    VududuzGenericPool<FloatingLabel> Pool => field ??= new(
        MaxWaiting,
        createObject: Create,
        despawning: TakeBack,
        isValid: label => label.IsAlive,
        lazyInit: true,
        destroying: label => label.Object.Destroy());

    public FloatingLabel Spawn(ISceneElement parent, Vector2 position)
    {
        var label = Pool.Spawn();
        parent.Object.Add(label.Object);
        // Set after the change of parent and before activation, so that the label never shows at
        // its previous place.
        label.WorldPosition = position;
        label.Object.SetActive(true);
        return label;
    }

    public void DespawnAll() => Pool.DespawnAll();

    FloatingLabel Create()
    {
        var label = template.Create(poolContainer, isActive: false);
        // Attached once per label, not per Spawn, or a reused label would be returned several
        // times.
        label.BecameInvisible += () => Pool.Despawn(label);
        return label;
    }

    void TakeBack(FloatingLabel label)
    {
        label.Object.SetActive(false);
        label.HiddenAt = null;
        poolContainer.Add(label.Object);
    }
}

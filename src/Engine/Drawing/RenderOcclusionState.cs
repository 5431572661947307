using Engine.Particles;

namespace Engine.Drawing;

/// Stops the drawing under a screen that another one covers, and gives back exactly what it took.
public sealed class RenderOcclusionState
{
    readonly List<Emitter> paused = [];
    Occlusion? occlusion;

    public bool IsOccluded { get; private set; }

    /// What the excluded branches show stays to be seen.
    public void SetOccluded(SceneObject root, bool occluded, IReadOnlyCollection<SceneObject>? excludeSubtrees = null)
    {
        if (occluded == IsOccluded) return;
        IsOccluded = occluded;
        if (occluded) Cover(root, excludeSubtrees ?? []);
        else Uncover();
    }

    /// Forgets all, for a screen that has gone.
    public void Reset()
    {
        IsOccluded = false;
        occlusion = null;
        paused.Clear();
    }

    void Cover(SceneObject root, IReadOnlyCollection<SceneObject> spared)
    {
        if (occlusion?.Object != root) occlusion = root.Add(new Occlusion { Spared = spared });
        occlusion.Spared = spared;
        occlusion.Enabled = true;
        Pause(root, spared);
    }

    void Pause(SceneObject at, IReadOnlyCollection<SceneObject> spared)
    {
        if (spared.Contains(at)) return;
        foreach (var emitter in at.Components.OfType<Emitter>().Where(emitter => emitter.IsPlaying))
        {
            emitter.Pause();
            paused.Add(emitter);
        }
        foreach (var child in at.Children) Pause(child, spared);
    }

    void Uncover()
    {
        occlusion?.Enabled = false;
        foreach (var emitter in paused.Where(emitter => emitter.IsAlive)) emitter.Resume();
        paused.Clear();
    }
}

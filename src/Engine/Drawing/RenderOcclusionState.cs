namespace Engine.Drawing;

/// Stops drawing a screen that another one covers, and later restores exactly what it hid.
public sealed class RenderOcclusionState
{
    readonly List<IPausable> paused = [];
    Occlusion? occlusion;

    public bool IsOccluded { get; private set; }

    /// Hides or restores a screen. Excluded branches stay visible.
    public void SetOccluded(SceneObject root, bool occluded, IReadOnlyCollection<SceneObject>? excludeSubtrees = null)
    {
        if (occluded == IsOccluded) return;
        IsOccluded = occluded;
        if (occluded) Cover(root, excludeSubtrees ?? []);
        else Uncover();
    }

    /// Forgets which parts of a covered screen were hidden, without showing them again. For a screen that no longer exists.
    public void Reset()
    {
        IsOccluded = false;
        occlusion = null;
        paused.Clear();
    }

    void Cover(SceneObject root, IReadOnlyCollection<SceneObject> excluded)
    {
        if (occlusion?.Object != root) occlusion = root.Add(new Occlusion { Excluded = excluded });
        occlusion.Excluded = excluded;
        occlusion.Enabled = true;
        Pause(root, excluded);
    }

    void Pause(SceneObject parent, IReadOnlyCollection<SceneObject> excluded)
    {
        if (excluded.Contains(parent)) return;
        foreach (var playing in parent.Components.OfType<IPausable>().Where(part => part.IsPlaying))
        {
            playing.Pause();
            paused.Add(playing);
        }
        foreach (var child in parent.Children) Pause(child, excluded);
    }

    void Uncover()
    {
        occlusion?.Enabled = false;
        foreach (var part in paused.Where(part => part is Component { IsAlive: true })) part.Resume();
        paused.Clear();
    }
}

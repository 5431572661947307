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

    /// Forgets what was hidden without restoring it, for a screen that no longer exists.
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
        foreach (var playing in at.Components.OfType<IPausable>().Where(part => part.IsPlaying))
        {
            playing.Pause();
            paused.Add(playing);
        }
        foreach (var child in at.Children) Pause(child, spared);
    }

    void Uncover()
    {
        occlusion?.Enabled = false;
        foreach (var part in paused.Where(part => part is Component { IsAlive: true })) part.Resume();
        paused.Clear();
    }
}

using Engine.Drawing;

namespace Engine.Building;

/// Lets a branch be drawn on other threads while the player still sees something else.
public static class GraphicsPreloader
{
    /// Done when nobody has to wait for it any more; without a window that takes as many frames on any machine.
    public static Task Draw(SceneObject branch, Action<float>? tellProgress = null)
    {
        var (scene, work) = (branch.Scene!, Prepare(branch));
        if (scene.Pictures.WaitsForSprites) Task.WaitAny(Task.WhenAll(work));
        return scene.Loop.Until(() =>
        {
            var done = work.Count(task => task.IsCompleted);
            tellProgress?.Invoke(work.Length == 0 ? 1 : done / (float)work.Length);
            return done == work.Length;
        });
    }

    /// What is being drawn for it. The branch itself may still be hidden.
    public static Task[] Prepare(SceneObject branch)
    {
        foreach (var layout in Seen<ILayout>()) layout.LayOut();
        foreach (var graphic in Seen<Graphic>())
            try { graphic.Prepare(graphic.SeenSize); }
            catch (Exception) { }                                 // it may lack its services yet; else it will fail again when it is drawn
        return branch.Scene!.Pictures.Unfinished;

        IEnumerable<T> Seen<T>() where T : class => branch.ActiveSelf
            ? branch.GetAll<T>(includeInactive: false)
            : branch.Components.OfType<T>().Concat(branch.Children.SelectMany(child => child.GetAll<T>(includeInactive: false)));
    }
}

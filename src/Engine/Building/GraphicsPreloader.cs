using Engine.Drawing;

namespace Engine.Building;

/// Draws the graphics of an object and everything inside it in advance on other threads, while the player still sees something else.
public static class GraphicsPreloader
{
    /// Completes when all graphics of the branch are ready. Without a window it takes the same number of frames on any machine.
    public static Task Draw(SceneObject branch, Action<float>? reportProgress = null)
    {
        var (scene, work) = (branch.Scene!, Prepare(branch));
        if (scene.Pictures.WaitsForSprites) Task.WaitAny(Task.WhenAll(work));
        return scene.Loop.Until(() =>
        {
            var done = work.Count(task => task.IsCompleted);
            reportProgress?.Invoke(work.Length == 0 ? 1 : done / (float)work.Length);
            return done == work.Length;
        });
    }

    /// Starts drawing all graphics of a branch, which may be inactive, and returns the running tasks.
    public static Task[] Prepare(SceneObject branch)
    {
        foreach (var layout in FindVisible<ILayout>()) layout.LayOut();
        foreach (var graphic in FindVisible<Graphic>())
            try { graphic.Prepare(graphic.VisibleSize); }
            catch (Exception) { }                                 // the graphic's services may not be injected yet; a real error comes again when it is drawn
        return branch.Scene!.Pictures.Unfinished;

        IEnumerable<T> FindVisible<T>() where T : class => branch.ActiveSelf
            ? branch.GetAll<T>(includeInactive: false)
            : branch.Components.OfType<T>().Concat(branch.Children.SelectMany(child => child.GetAll<T>(includeInactive: false)));
    }
}

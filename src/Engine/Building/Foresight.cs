using Engine.Drawing;

namespace Engine.Building;

/// Lets a branch be drawn on other threads while the player still sees something else.
public static class Foresight
{
    /// What is being drawn for it. The branch itself may still be hidden.
    public static Task[] Prepare(SceneObject branch)
    {
        foreach (var layout in Seen<ILayout>()) layout.LayOut();
        foreach (var graphic in Seen<Graphic>())
            try { graphic.Prepare(graphic.Object.Size); }
            catch (Exception) { }                                 // it may lack its services yet; else it will fail again when it is drawn
        return branch.Scene!.Pictures.Unfinished;

        IEnumerable<T> Seen<T>() where T : class => branch.ActiveSelf
            ? branch.GetAll<T>(includeInactive: false)
            : branch.Components.OfType<T>().Concat(branch.Children.SelectMany(child => child.GetAll<T>(includeInactive: false)));
    }
}

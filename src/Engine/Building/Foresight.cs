using Engine.Drawing;

namespace Engine.Building;

/// Lets a branch be drawn on other threads while the player still sees something else.
public static class Foresight
{
    /// What is being drawn for it.
    public static Task[] Prepare(SceneObject branch)
    {
        foreach (var layout in branch.GetAll<ILayout>(includeInactive: false)) layout.LayOut();
        foreach (var graphic in branch.GetAll<Graphic>(includeInactive: false))
            try { graphic.Prepare(graphic.Object.Size); }
            catch (Exception) { }                                 // it may lack its services yet; else it will fail again when it is drawn
        return branch.Scene!.Pictures.Unfinished;
    }
}

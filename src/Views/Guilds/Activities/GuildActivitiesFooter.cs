/*
 * Builds the last row of the guild's task list, a single button whose press is passed to whichever
 * handler the list has assigned.
 */
using Engine;
using Engine.Building;
using Game.Kit;

namespace Game.Guilds.Activities;

/// The button below the daily tasks that shows the guild's members.
sealed class GuildActivitiesFooter : Component
{
    public required ActionButton bottomTextButton { get; init; }
    public Action? Clicked { get; set; }

    public static GuildActivitiesFooter Build(SceneObject root)
    {
        // Has to equal FootHeight in GuildActivitiesView, which reports this row's height to the
        // list.
        var row = root.DockTop(84);
        return row.Add(new GuildActivitiesFooter
        {
            bottomTextButton = row.ActionButton("Guilds.Activities.Members", Palette.Slate, textSize: 26)
            .Center(380, 64)
        });
    }

    /// <summary>
    /// Hooked up once and reads Clicked at each press, so refilling the row replaces the handler
    /// instead of adding another.
    /// </summary>
    protected override void OnCreate() => bottomTextButton.Clicked += () => Clicked?.Invoke();
}

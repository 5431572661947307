/*
 * Builds the guild screen with a guild hall as placeholder, which its view shows while no panel is
 * loaded.
 */
using Engine;
using Engine.Building;

namespace Game.Guilds.Hall;

public static class GuildScreensContainerScene
{
    public const string Name = "GuildScreenScene";

    [SceneBuilder(Name)]
    public static GuildScreensContainerView Build(SceneObject root)
    {
        var placeholder = root.Child("Placeholder").Fill();
        placeholder.GuildHall();
        return root.Add(new GuildScreensContainerView { placeholder = placeholder });
    }
}

using Engine;
using Engine.Drawing;
using Game.Kit;

namespace Game.Profiles;

/// The frame and the number around a player's avatar that show how often he has started again from the first level, his prestige. Hidden if it is 0.
public sealed class PlayerPrestigeBadgeView : Component
{
    int? shown;

    public required AvatarShapeKind shape { get; init; }
    public required SpriteGraphic frame { get; init; }
    public required SimpleBadgeView label { get; init; }

    /// The text for a player's prestige, the number of times he has started again at level 1. Shown after his level, for example "P2" in "57 (P2)".
    public static string FormatBadge(int prestige) => $"P{prestige}";

    public static string FormatLevel(int level, int prestige) => prestige > 0 ? $"{level} ({FormatBadge(prestige)})" : $"{level}";

    public void Set(int prestige)
    {
        if (shown == prestige) return;
        shown = prestige;
        Object.SetActive(prestige > 0);
        if (prestige <= 0) return;
        frame.Show(new PrestigeFramePicture(prestige, shape));
        label.Init($"{prestige}", PrestigeFramePicture.Metal(prestige));
    }
}

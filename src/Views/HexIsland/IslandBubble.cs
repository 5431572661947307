/*
 * Shows a button with a progress bar below it, which Show fills from one flag per item.
 */
using Engine;
using Engine.Building;
using Engine.Input;
using Game.Art;
using Game.Kit;

namespace Game.HexIsland;

/// Counts how many of a kind are won.
public sealed class IslandBubble : Component
{
    public required Button Button { get; init; }
    public required ProgressBar Bar { get; init; }

    public static IslandBubble Build(SceneObject place, string name, string icon, Tone color)
    {
        var button = place.IconButton(icon, color, iconSize: 66).Top(92, 92);
        button.Object.Name = name;
        return place.Add(new IslandBubble { Button = button, Bar = place.ProgressBar(BarColor.Prize, 0, "0/0", textSize: 20).Bottom(108, 30) });
    }

    public void Show(IEnumerable<bool> won)
    {
        // Copied into an array, since the flags are counted several times and the sequence should
        // run only once.
        bool[] all = [.. won];
        // Without any items the whole bubble disappears. Two won of four give a half-full bar and
        // "2/4".
        Object.SetActive(all.Length > 0);
        (Bar.Part, Bar.Label.Text) = ((float)all.Count(one => one) / Math.Max(1, all.Length), $"{all.Count(one => one)}/{all.Length}");
    }
}

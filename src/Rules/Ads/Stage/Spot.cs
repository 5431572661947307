using Game.Campaign;
using Infrastructure.Content;

namespace Game.Ads.Stage;

/// An advertisement in the form of a puppet play: a row of ads/spots.json. Its title has the text key "Spots.<row>.Title", its lines "Spots.<row>.1" and so
/// on.
[Rows("ads/spots", NameMember = "name")]
public sealed class Spot
{
    /// The length of every advertisement in seconds.
    public const float Length = 15;

    public string Name { get; init; } = "";

    /// The backdrop of the advertisement's puppet play: the name of a file in content/landscapes.
    public required string Backcloth { get; init; }
    public required IReadOnlyList<PuppetPlayActorConfig> Cast { get; init; }
    public required IReadOnlyList<SpotStep> Beats { get; init; }

    /// The feature that the advertisement is about. Players who haven't unlocked it don't get this advertisement. Null if all players can get it.
    public UnlockItemType? Needs { get; init; }

    public string Title => $"Spots.{Name}.Title";

    /// The text key of the line that is spoken in this step of the advertisement. Null for a silent step.
    public string? LineOf(int stepIndex) => Beats[stepIndex].IsSilent ? null : $"Spots.{Name}.{stepIndex + 1}";
}

/// A character or an object in an advertisement's puppet play, with its horizontal position at the start: -250 to 250 from left to right, or 400 to be
/// outside of the visible stage.
public sealed class PuppetPlayActorConfig
{
    public string Who { get; init; } = "";
    public string Thing { get; init; } = "";
    public int At { get; init; }

    /// The scale of the character or object in an advertisement's puppet play: 1 for a human, at most .9 for an object.
    public float Size { get; init; } = 1;

    public string Name => Who != "" ? Who : Thing;
    public bool IsThing => Who == "";
}

/// A step of an advertisement's puppet play, in which a character does or says something, or both.
public sealed class SpotStep
{
    public required float Seconds { get; init; }
    public required string Who { get; init; }
    public bool IsSilent { get; init; }

    /// The character's animation in this step of a puppet play, which the game shows as an advertisement. Without one, a speaking character uses its talking
    /// animation.
    public string? Motion { get; init; }

    /// A visual effect from battles/effects.json for this step of an advertisement. It is shown on the character named by On, or otherwise on the one that
    /// acts.
    public string? Effect { get; init; }
    public string? On { get; init; }

    /// The position to which the character walks in this step of a puppet play, which the game shows as an advertisement. Null if he doesn't walk.
    public int? Goes { get; init; }

    /// The name of a picture that replaces an object on the stage during this step of an advertisement, which is performed as a puppet play. The property
    /// `On` contains the object's name.
    public string? Becomes { get; init; }

    /// Animations that other characters play during this step of a puppet play, which the game shows as an advertisement. The keys are the names of these
    /// characters.
    public IReadOnlyDictionary<string, string> Meanwhile { get; init; } = new Dictionary<string, string>();
}

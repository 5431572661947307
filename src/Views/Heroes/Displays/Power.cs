using Engine;
using Engine.Typography;
using Infrastructure.Formatting;
using static Infrastructure.Formatting.NumbersExtensionMethods;
using static Infrastructure.Formatting.NumbersExtensionMethods.GameStringShortenFormatCondition;

namespace Game.Heroes.Displays;

/// Displays the power of a character or a party, with an icon.
public sealed class Power : Component
{
    public required Label powerText { get; init; }
    public required SceneObject icon { get; init; }

    /// Shows the power, for example of a hero. Negative values are unknown and hide it.
    public void DisplayPower(int power, GameStringShortenFormatCondition shorten = From100K)
    {
        powerText.Text = power < 0 ? "" : power.ToGameString(shorten);
        icon.SetActive(power >= 0);
    }
}

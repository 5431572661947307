/*
 * Switches between two paintings so that exactly one is active after each call of ShowMood.
 */
using Engine;
using Engine.Drawing;

namespace Game.Bridge;

public sealed class BridgeView : Component
{
    public required Painting Victory { get; init; }
    public required Painting Defeat { get; init; }

    public void ShowMood(bool isVictory)
    {
        Victory.Object.SetActive(isVictory);
        Defeat.Object.SetActive(!isVictory);
    }
}

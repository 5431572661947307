using Engine.Drawing;

namespace Game.GetMore;

/// A source of an item, and the action that leads there.
public sealed record GetMoreGenericListItemViewModel(GetMoreSourceType Type, string Title, StaticSprite Icon, Action Go)
{
    /// True if this way to get more of an item isn't available yet. It is shown nevertheless, so that the player knows about it.
    public bool IsOptionLocked { get; init; }

    /// The screens to close before the player is led to this source of an item.
    public ClosedScreensKind Closes { get; init; } = ClosedScreensKind.AllScreens;

    /// The offer's product id if the player can get the item from an offer. Otherwise null.
    public string? ProductId { get; init; }
}

/// The screens that are closed when the player selects a way to get more of an item. With `Nothing`, he returns to the dialog later.
public enum ClosedScreensKind { AllScreens, Dialog, Nothing }

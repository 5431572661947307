using Engine.Drawing;

namespace Game.GetMore;

/// A source of an item, and the action that leads there.
public sealed record GetMoreGenericListItemViewModel(GetMoreSourceType Type, string Title, StaticSprite Icon, Action Go)
{
    /// True if the source isn't available yet. It is shown nevertheless, so that the player knows about it.
    public bool IsOptionLocked { get; init; }

    /// The screens to close before `Go` is called.
    public ScreensToClose Closes { get; init; } = ScreensToClose.AllScreens;

    /// The product's id if the source is an offer. Otherwise null.
    public string? ProductId { get; init; }
}

/// The screens that are closed when a source is selected. With `Nothing`, the player returns to the dialog later.
public enum ScreensToClose { AllScreens, Dialog, Nothing }

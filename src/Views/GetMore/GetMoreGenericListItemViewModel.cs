using Engine.Drawing;

namespace Game.GetMore;

/// One way to more, and what to do to get there.
public sealed record GetMoreGenericListItemViewModel(GetMoreSourceType Type, string Title, StaticSprite Icon, Action Go)
{
    /// Shown, so that the player knows where more will be some day.
    public bool IsOptionLocked { get; init; }

    /// What goes before the way is taken.
    public GetMoreCloseScope Closes { get; init; } = GetMoreCloseScope.AllScreens;

    /// Of an offer.
    public string? ProductId { get; init; }
}

/// Nothing: whoever comes back finds the dialog again.
public enum GetMoreCloseScope { AllScreens, Dialog, Nothing }

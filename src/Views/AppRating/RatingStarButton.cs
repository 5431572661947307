/*
 * Reports a click on one star together with its rating, and redraws the star as lit or spent when
 * AskForRatingPopup highlights a range.
 */
using Engine;
using Engine.Drawing;
using Engine.Input;
using Game.Kit.Surfaces;

namespace Game.AppRating;

/// A star that the player clicks to rate the game.
public sealed class RatingStarButton : Component
{
    public event Action<int>? OnStarClicked;

    public required int starRating { get; init; }
    public required Button button { get; init; }
    public required SpriteGraphic star { get; init; }

    public void SetActive(bool isActive) => star.Show(new IconPicture("star", IsSpent: !isActive));

    /// <summary>
    /// Without a subscriber, a click does nothing.
    /// </summary>
    protected override void OnCreate() => button.Clicked += () => OnStarClicked?.Invoke(starRating);
}

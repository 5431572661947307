/*
 * Lets the player choose a number of stars and reports it through the callback in the payload.
 * UpdatePayload stores the payload and lights the existing rating. Hovering over a star previews
 * its value, and leaving it brings the existing rating back. A click goes through Rate, which
 * calls the callback and then closes the dialog.
 */
using Engine;
using Engine.Drawing;
using Engine.Input;
using Engine.Typography;
using Game.Kit.Surfaces;
using Game.Screens.Controllers;
using Game.Screens.Dialogs;
using Game.Wording;
using Infrastructure.Localization;

namespace Game.Ratings;

/// A dialog for rating a hero with one to five stars.
public sealed class HeroRatingDialogView : ModalPopup, IUIControllerView<ShowHeroRatingsDialogSignal>
{
    /// <summary>
    /// Translation keys, indexed by the number of stars; entry 0 is for no rating yet.
    /// </summary>
    static readonly string[] verdicts =
    [
        "HeroCard.Rating.SelectRating", "HeroCard.Rating.Useless", "HeroCard.Rating.Acceptable",
        "HeroCard.Rating.Good", "HeroCard.Rating.VeryGood", "HeroCard.Rating.Excellent",
    ];

    ShowHeroRatingsDialogSignal? context;

    public required Label rateTextTop { get; init; }
    public required Label rateTextBottom { get; init; }
    public required Label verdict { get; init; }
    public required Star[] starReviewButtons { get; init; }

    /// <summary>
    /// A star doesn't know its own value. The dialog adds it when it subscribes in OnCreate.
    /// </summary>
    public sealed class Star : Component, IHoverHandler
    {
        public event Action<bool>? Hovered;

        public required SpriteGraphic image { get; init; }
        public required Button button { get; init; }

        public void OnEnter(Pointer pointer) => Hovered?.Invoke(true);
        public void OnExit() => Hovered?.Invoke(false);
    }

    public void UpdatePayload(ShowHeroRatingsDialogSignal payload)
    {
        context = payload;
        rateTextTop.Text = "HeroCard.Rating.RateIn".Translate(("characterName", payload.character.BaseData.LocalizedName));
        rateTextBottom.Text = payload.featureName;
        Light(payload.existingRating);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        foreach (var (index, star) in starReviewButtons.Index())
        {
            // The index counts from 0, so the third star lights index 2 + 1 = 3. Without a
            // payload, leaving a star lights none.
            star.Hovered += isOver => Light(isOver ? index + 1 : context?.existingRating ?? 0);
            star.button.Clicked += () => Rate(index + 1);
        }
    }

    void Rate(int stars)
    {
        // Outside the displayed stack a click neither reports a vote nor closes anything.
        if (!IsDisplayedInStack) return;
        context?.callback?.Invoke(stars);
        Close();
    }

    /// <summary>
    /// Expects 0 to 5, since other values fall outside verdicts. With 3, the stars at 0 to 2 are
    /// lit, those at 3 and 4 are spent, and the verdict is "Good".
    /// </summary>
    void Light(int stars)
    {
        verdict.Text = verdicts[stars].Translate();
        foreach (var (index, star) in starReviewButtons.Index()) star.image.Show(new IconPicture("star", IsSpent: index >= stars));
    }
}

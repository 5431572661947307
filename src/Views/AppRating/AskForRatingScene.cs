/*
 * Builds the rating dialog with its five stars and hands the close button and stars to
 * AskForRatingPopup, which handles the answer. The scene is registered under Name, which
 * AskForAppRatingPopupUIController uses to open it.
 */
using Engine;
using Engine.Building;
using Game.Kit;
using Game.Screens.Dialogs;
using Game.Sounds;

namespace Game.AppRating;

public static class AskForRatingScene
{
    public const string Name = "AskForAppRatingPopupScene";

    [SceneBuilder(Name)]
    public static AskForRatingPopup Build(SceneObject root)
    {
        root.BlurBehind();
        root.Child("Adviser").Move(y: -80).Adviser("tilda");
        var dialog = root.Dialog("Popups.Rating.Title", width: 627, height: 380).Move(y: -63);
        dialog.Text("Popups.Rating.Hint", TextStyles.Body(29)).Wrapped().AutoSize(22).Top(539, 80, y: 96);
        var stars = dialog.SunkField().Bottom(539, 150, y: 40).Row(spacing: 8).Fill();
        root.Add(new ModalPopupSFX { onOpenClip = Effects.Reveal });

        // The stars get ratings 1 to 5 in row order. With the popup's default threshold of 4,
        // stars 1 to 3 lead to the feedback question.
        return root.Add(new AskForRatingPopup
        {
            closeButton = dialog.CloseButton(),
            starReviewButtons = [.. Enumerable.Range(1, 5).Select(rating => Star(stars, rating))],
        });
    }

    static RatingStarButton Star(ISceneElement row, int rating)
    {
        var star = row.Icon("star", 92).Move(y: 14);
        star.Text($"{rating}", TextStyles.Strong(26)).Below(92, 32);
        // The star's graphic is both the click area and the picture that is redrawn for
        // highlighting.
        return star.Object.Add(new RatingStarButton { starRating = rating, button = star.Clickable(), star = star });
    }
}

/*
 * Builds the dialog for rating a hero: two lines of text, a row of five stars and a verdict below
 * them. The texts other than the title start empty and are filled by HeroRatingDialogView.
 */
using Engine;
using Engine.Building;
using Engine.Input;
using Engine.Layout;
using Game.Art;
using Game.Kit;

namespace Game.Ratings;

public static class HeroRatingDialogScene
{
    public const string Name = "HeroRatingDialogScene";

    [SceneBuilder(Name)]
    public static HeroRatingDialogView Build(SceneObject root)
    {
        var backdrop = root.BlurBehind();
        var dialog = root.Dialog("HeroCard.Rating.YourVote", width: 627, height: 440);
        var stars = dialog.SunkField().Top(556, 130, y: 210).Row(spacing: 0).Fill();

        // The position in starReviewButtons decides a star's value: index 0 counts as 1, index 4
        // as 5. The view has verdicts for 0 to 5 stars, so a sixth star would need another one.
        return root.Add(new HeroRatingDialogView
        {
            background = backdrop.Touchable(),
            rateTextTop = dialog.Text("", TextStyles.Body(27)).Wrapped().AutoSize(18).Top(540, 72, y: 76),
            rateTextBottom = dialog.Text("", TextStyles.Strong(33)).AutoSize(18).Top(540, 48, y: 150),
            starReviewButtons = [.. Enumerable.Range(0, 5).Select(_ => Star(stars))],
            verdict = dialog.Text("", TextStyles.Strong(29)).AutoSize(18).Bottom(540, 44, y: 44),
            closeButton = dialog.CloseButton(),
        });
    }

    static HeroRatingDialogView.Star Star(Row row)
    {
        // The touch area is larger than the picture of 96. Five areas of 106 without spacing take
        // 530 of the field's 556.
        var area = row.Child("Star").Add(new TouchArea()).Center(106, 120);
        return area.Object.Add(new HeroRatingDialogView.Star { image = area.Icon("star", 96), button = area.Clickable() });
    }
}

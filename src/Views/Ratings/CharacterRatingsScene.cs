/*
 * Builds the screen with the ratings of one hero: a page with a title, a back button and a sheet
 * for the hero's cell, his name and the ratings. These start without a hero, and
 * CharacterRatingsScreenView fills them when it receives its state.
 */
using Engine;
using Engine.Building;
using Engine.Typography;
using Game.Art;
using Game.Guides;
using Game.Kit;
using Game.Kit.Surfaces;

namespace Game.Ratings;

public static class CharacterRatingsScene
{
    public const string Name = "CharacterRatingsScene";

    [SceneBuilder(Name)]
    public static CharacterRatingsScreenView Build(SceneObject root)
    {
        var parts = root.PageBesideHost(new("hall") { Zoom = 1.5f });
        parts.Lower.Paint(new PageBackground()).BlockTouches().FillWindow();
        root.PageTitle("HeroCard.Rating.Title");
        var back = root.BackButton();
        var sheet = parts.Lower.Frame();
        // The sheet's place depends on the window, so it is set in this handler: its top is at 22
        // in a wide layout and at 104 otherwise.
        parts.Changed += isWide => sheet.FullHeight(693, top: isWide ? 22 : 104, bottom: 12);
        sheet.Text("HeroCard.Rating.Question", TextStyles.Quiet(24)).Aligned(Align.Start).AutoSize(16).TopLeft(490, 36, x: 166, y: 108);

        // The guide presenter gets a builder for HeroRating alone. UpdatePayload loads a topic of
        // that type, so the two must change together.
        return root.Add(new CharacterRatingsScreenView
        {
            backButton = back,
            hostPlace = parts.Upper.Child("HostPlace").Fill(),
            hero = sheet.HeroCell(null, width: 110).IgnoresTouches().TopLeft(x: 38, y: 36),
            heroName = sheet.Text("", TextStyles.Strong(40)).Aligned(Align.Start).AutoSize(24).TopLeft(490, 56, x: 166, y: 50),
            ratingTopicView = GuidePresenterView.Build(sheet.SunkField().FullHeight(640, top: 176, bottom: 28),
                width: 620, (GuideTopicType.HeroRating, HeroRatingTopicView.Build)),
        });
    }
}

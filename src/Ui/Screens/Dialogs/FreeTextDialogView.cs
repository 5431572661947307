/*
 * Shows a title and a long text, such as the terms of service, on a scrolling page. Show makes a
 * new template and view for each call, since Build gets the texts through the lambda and places
 * them while it creates the objects.
 */
using Engine;
using Engine.Building;
using Engine.Typography;
using Game.Kit;
using Infrastructure.Localization;
using Infrastructure.Wiring;

namespace Game.Screens.Dialogs;

/// A dialog with a long text that can be scrolled.
public sealed class FreeTextDialogView : BaseDialog
{
    public static void ShowTerms() => Show("General.TermsOfService".Translate(), "Legal.Terms".Translate());
    public static void ShowPrivacy() => Show("General.PrivacyPolicy".Translate(), "Legal.Privacy".Translate());

    public static void Show(string title, string content)
        => new TemplateInstantiator<FreeTextDialogView>(root => Build(root, title, content))
            .Create(ProjectServicesLocator.Locate<Scene>().Root, isActive: false).Show();

    static FreeTextDialogView Build(SceneObject root, string title, string content)
    {
        root.Fill();
        var backdrop = root.BlurBehind().Touchable();
        var dialog = root.Dialog(title, width: 660, height: 940);
        // The bottom inset of 148 keeps the text clear of the Ok button, whose top edge is at 36 +
        // 96 = 132.
        var page = dialog.Viewport().FullHeight(580, top: 84, bottom: 148).Column(spacing: 0, ends: 8).Scrolls();
        return root.Add(new FreeTextDialogView
        {
            DialogText = page.Text("", TextStyles.Body(25)).Wrapped().Aligned(Align.Start, Align.Start).Top(564).Says(content),
            closeButtons = [backdrop, dialog.CloseButton(), dialog.ActionButton("General.Ok", Palette.Blue).Bottom(320, 96, y: 36)],
        });
    }
}

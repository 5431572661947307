/*
 * Opens and closes the news dialog: ShowWithViewModel announces the screen, preloads the view, has
 * it load the landscape, and only then shows it. The isOpening flag spans that whole asynchronous
 * path and is reset even if a step throws. Close takes another path if the dialog isn't showing
 * yet.
 */
using Game.Screens;
using Game.Screens.Controllers;
using Infrastructure.Waiting;

namespace Game.News;

public sealed class NewsAnnouncementDialogUIController(UIControllerInjectedDependencies deps, IScreensStackManager stack)
    : AbstractUIController<NewsAnnouncementDialogView, INewsAnnouncementDialogViewModel>(deps, NewsAnnouncementScene.Name),
        INewsAnnouncementDialogUIController, IPriorityPreloadScreen
{
    bool isOpening;

    public int PreloadOrder => 15;
    public override bool IsPreloadAllowedOnLowMemoryDevice => true;

    protected override LoadingOverlayMode LoadingOverlayMode => LoadingOverlayMode.None;

    /// Shows the news when its background is loaded.
    public async Task ShowWithViewModel(INewsAnnouncementDialogViewModel viewModel)
    {
        // A call during another opening returns at once, and its view model is dropped, not
        // queued.
        if (isOpening) return;
        isOpening = true;
        try
        {
            using var announcement = stack.AnnounceScreen();
            await Preload();
            if (view is not null) await view.PreloadAssets(viewModel.TopScenery);
            await Show(viewModel);
        }
        finally { isOpening = false; }
    }

    public void Close()
    {
        if (IsShowing) view?.Close();
        else UnloadIfUnused(force: false).Forget();
    }
}

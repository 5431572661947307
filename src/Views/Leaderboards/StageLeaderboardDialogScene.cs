/*
 * Builds the popup with a stage's leaderboard: a blurred backdrop, the dialog with a list, and an
 * empty state and a spinner in the same field. Both start hidden, and StageLeaderboardView
 * switches them later.
 */
using Engine;
using Engine.Building;
using Game.Kit;
using Game.Widgets.Lists;

namespace Game.Leaderboards;

public static class StageLeaderboardDialogScene
{
    public const string Name = "StageLeaderboardDialogScene";
    const float Width = 672, Height = 1020, RibbonRise = 48;

    [SceneBuilder(Name)]
    public static StageLeaderboardView Build(SceneObject root)
    {
        var backdrop = root.BlurBehind().Touchable();
        // The place is 48 higher than the dialog, 1068 in all. Moving the dialog down by 24 leaves
        // those 48 free above it.
        var container = root.Child("Room").Fill(sides: 0, ends: 10).Child("Place").Center(Width, Height + RibbonRise).Shrinks();
        var dialog = container.Dialog("StageLeaderboard.Title", Width, Height).Move(y: -RibbonRise / 2);
        var field = dialog.SunkField().Top(Width - 40, Height - 118, y: 84);
        var list = field.SmartScroll(spacing: 8, new TemplateInstantiator<Component>(StageLeaderboardItemView.Build)).Fill(sides: 0, ends: 6);
        (list.TopPadding, list.bottomPadding) = (8, 8);
        // The text is empty here because the view sets it to the reason, an error or a board
        // without entries.
        var nobody = field.EmptyState("trophy", "", out var reason).Hidden();
        return root.Add(new StageLeaderboardView
        {
            background = backdrop,
            closeButton = dialog.CloseButton(),
            smartScroll = list,
            emptyState = nobody,
            emptyStateText = reason,
            loadingSpinner = field.Spinner(90).Hidden().Object,
        });
    }
}

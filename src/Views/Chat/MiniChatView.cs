/*
 * Draws the small chat preview on the home screen and opens the chat when it is clicked. Part
 * builds the objects, and MiniChatView fills them from MiniChatViewModel whenever its data
 * changes, the view is enabled or the width crosses a limit. Refresh first chooses between preview
 * and icon button, then writes either the two single lines or the one wrapped label. Labels not in
 * use are emptied rather than hidden.
 */
using Engine;
using Engine.Building;
using Engine.Input;
using Engine.Typography;
using Game.Chat.Messages;
using Game.Home;
using Game.Kit;
using Game.StaticData.Colors;
using Game.Widgets.Badges;
using Infrastructure.Waiting;
using Infrastructure.Wiring;
using static Game.StaticData.Colors.ColorsLibraryConsts;

namespace Game.Chat;

/// The preview of the latest chat messages in the kingdom: two, or one if there is little room. Without messages, or if the player has disabled the preview,
/// a button with the number of unread guild messages.
public sealed class MiniChatView : Component, ILayout
{
    /// <summary>
    /// Below this width there is room for one message only. Exactly 420 still shows two.
    /// </summary>
    const float MinForTwo = 420;
    bool isNarrow;

    [Inject] readonly MiniChatViewModel viewModel = null!;
    [Inject] readonly IChatScreenUIController chatScreenUIController = null!;
    [Inject] readonly IColorsLibrary colorsLibrary = null!;

    /// <summary>
    /// Label 0 is the upper one and shows the older message.
    /// </summary>
    public required Label[] messageLabels { get; init; }

    /// Shows only the latest chat message, on two lines. Replaces messageLabels if the view is narrow.
    public required Label lastMessage { get; init; }
    public required Button openChatButton { get; init; }
    public required Button iconButton { get; init; }

    public void LayOut()
    {
        // Reads as (width < 420) == isNarrow, so layouts that don't cross the limit end here.
        // Shrinking from 500 to 400 compares true with false, goes on and flips isNarrow.
        if (Object.Size.X < MinForTwo == isNarrow) return;
        isNarrow = !isNarrow;
        Refresh();
    }

    protected override void OnCreate()
    {
        openChatButton.Clicked += OpenChat;
        iconButton.Clicked += OpenChat;
    }

    protected override void OnEnable()
    {
        ListenWhileOn(() => viewModel.OnDataChanged += Refresh, () => viewModel.OnDataChanged -= Refresh);
        Refresh();
    }

    /// <summary>
    /// The channel is read at the click, so it follows the current setting and guild.
    /// </summary>
    void OpenChat() => chatScreenUIController.ShowChatScreen(viewModel.ChatStartChannel).Forget();

    void Refresh()
    {
        var isVisible = viewModel is { ShouldShowPreview: true, PreviewCount: > 0 };
        openChatButton.Object.SetActive(isVisible);
        iconButton.Object.SetActive(!isVisible);
        foreach (var (line, label) in messageLabels.Index()) Show(label, line, isSeen: !isNarrow && line < viewModel.PreviewCount);
        // The last index is the newest message. With no messages it would be -1, but isVisible is
        // false then.
        Show(lastMessage, viewModel.PreviewCount - 1, isSeen: isNarrow && isVisible);
    }

    /// <summary>
    /// GetPreview is called only for a label that is seen. This keeps invalid indices away from the
    /// list.
    /// </summary>
    void Show(Label label, int message, bool isSeen) => label.Says(isSeen ? TextOf(viewModel.GetPreview(message)) : "").Rich();

    string TextOf(MiniChatViewModel.ChatMessagePreview message) =>
        $"<color={colorsLibrary.GetColor(TEXT_SHINY_BLUE)}>{Markup.Literal(message.SenderName)}"
            + $"</color><color={colorsLibrary.GetColor(FULL_WHITE)}>: {Markup.Literal(message.Text)}</color>";

    internal sealed class Part : IHomeHudPart
    {
        const float LineHeight = 23, Lift = 2.5f;                  // Lift corrects the text's vertical centre

        public HomeHudSlot Place => HomeHudSlot.Talk;

        public void Build(SceneObject place)
        {
            var lines = place.Paint(new ChatNoticeBackground()).Fill();
            lines.Object.Name = "MiniChat";
            var button = place.IconButton("chat", Palette.Blue).Left(56, 56);
            // Sits on the icon button, so the unread count appears only while that button replaces
            // the preview.
            button.Object.Add(new UnreadGuildMessagesBadge { badge = button.Badges() });
            place.Add(new MiniChatView
            {
                messageLabels = [.. Enumerable.Range(0, 2).Select(Line)],
                lastMessage = lines.Text("", TextStyles.Light(20)).Wrapped().Aligned(Align.Start).AutoSize(15).Shortened().Fill(sides: 15, ends: 0),
                openChatButton = lines.Clickable(),
                iconButton = button,
            });

            Label Line(int line)
            {
                var label = lines.Text("", TextStyles.Light(20)).Aligned(Align.Start).Shortened().Fill(sides: 15, ends: LineHeight / 2 + 1);
                label.Object.Position = new(0, LineHeight * (.5f - line) + Lift);
                return label;
            }
        }
    }
}

/*
 * Lets the player pick a known account name, type a new one or enter a password, and reports the
 * result through the payload. UpdatePayload fits the dialog to the question. A click on a row, the
 * button or a confirmed input leads to Answer, while closing or destroying the dialog answers
 * null. Only the first answer counts, which is why these paths may overlap.
 */
using Engine;
using Engine.Input;
using Engine.Typography;
using Game.Kit;
using Game.Screens;
using Game.Screens.Controllers;
using Game.Widgets.FloatingLabels;
using Infrastructure.Cloud;
using Infrastructure.Localization;
using Infrastructure.Wiring;

namespace Game.CloudSaves;

/// Asks for an account name: one that was already used on this device, or a new one.
public sealed class AccountSignInDialog : PresentableScreen, IUIControllerView<SignInDialogPayload>
{
    /// <summary>
    /// The half row shows that the list can be scrolled.
    /// </summary>
    const float MaxRowsSeen = 3.5f, RowsMargin = 28;

    [Inject] readonly IQuickLabelPopper labels = null!;
    SignInDialogPayload? question;

    public required SceneObject frame { get; init; }
    public required Label explanation { get; init; }
    public required SceneObject list { get; init; }
    public required SceneObject rows { get; init; }
    public required TextField newName { get; init; }
    public required ActionButton connectButton { get; init; }

    public override bool IsFullScreen => false;

    public void UpdatePayload(SignInDialogPayload payload)
    {
        question = payload;
        var names = payload.KnownNames;
        // Rows of an earlier question go first. ToList takes a snapshot, so destroying rows
        // doesn't disturb the loop.
        foreach (var row in rows.Children.ToList()) row.Destroy();
        foreach (var (index, name) in names.Index()) AccountNameScene.Row(rows, name, index).Clicked += () => Answer(name);

        list.SetActive(names.Count > 0);
        rows.SizeDelta = rows.SizeDelta with { Y = names.Count * AccountNameScene.RowHeight };
        // One name adds 88 + 28 = 116. From four names on it stays at 3.5 * 88 + 28 = 336, and the
        // rest is scrolled.
        var listHeight = names.Count == 0 ? 0 : Math.Min(names.Count, MaxRowsSeen) * AccountNameScene.RowHeight + RowsMargin;
        frame.SizeDelta = frame.SizeDelta with { Y = AccountNameScene.HeightWithoutNames + listHeight };
        newName.IsPassword = payload.PasswordOf != null;
        newName.Limit = payload.PasswordOf == null ? IPlayerAccount.MaxNameLength : IPlayerAccount.MaxPasswordLength;
        newName.Text = "";
        // A question for a name keeps the explanation and hint that are already there.
        if (payload.PasswordOf is not { } owner) return;
        explanation.Says((payload.WasWrong ? "Cloud.WrongPassword" : "Cloud.PasswordOf").Translate(("name", Markup.Literal(owner))));
        newName.Hint.Says("Cloud.Password".Translate());
    }

    protected override void OnCreate()
    {
        newName.AllowSupportedCharacters(labels, isNameInput: true);
        newName.Ended += (_, isConfirmed) =>
        {
            if (isConfirmed) TakeNewName();
        };
        connectButton.Clicked += TakeNewName;
        OnScreenClosingEvent += () => question?.Answer(null);
    }

    protected override void OnScreenStart()
    {
        // Without names to choose from, which includes every password question, typing can start
        // at once.
        if (question?.KnownNames.Count == 0) newName.Write(asDialogOpens: true);
    }

    protected override void OnDestroy() => question?.Answer(null);

    void TakeNewName()
    {
        // Spaces around a name are dropped, but in a password they count.
        var text = newName.IsPassword ? newName.Text : newName.Text.Trim();
        if (text.Length >= (newName.IsPassword ? IPlayerAccount.MinPasswordLength : 1))
        {
            Answer(text);
            return;
        }
        newName.Text = "";                                        // nobody can correct a password that he doesn't see
        newName.Write(asDialogOpens: true);
        if (newName.IsPassword) explanation.Says("Cloud.PasswordTooShort".Translate());
    }

    void Answer(string name)
    {
        // Must come before closing, which answers null and would otherwise win.
        question?.Answer(name);
        CloseIfShowing();
    }
}

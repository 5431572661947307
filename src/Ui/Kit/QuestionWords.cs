/*
 * Turns a dialog into an awaitable call: the handlers of the field and the buttons complete one
 * task, and the method waits for it and then removes the dialog.
 */
using Engine;
using Engine.Building;
using Engine.Drawing;

namespace Game.Kit;

public static class QuestionWords
{
    /// Asks the player for a few words in a dialog over everything else; nothing if he leaves it.
    public static async Task<string?> AskForText(this IPlaced at, string title, string hint, int limit, string text = "")
    {
        var answer = new TaskCompletionSource<string?>();
        var question = at.Child("Question").OnCanvas(SortingLayer.UITopFeedback, order: 1).Fill();
        question.Veil();
        var dialog = question.Dialog(title, width: 620, height: 320);
        var field = dialog.WritingField(hint, limit).Center(540, 80, y: 20);
        field.Text = text;
        field.Ended += (written, isConfirmed) =>
        {
            // Input that ends unconfirmed leaves the dialog open. TrySetResult ignores a second
            // answer instead of throwing.
            if (isConfirmed) answer.TrySetResult(written);
        };
        // Returns the text as it stands, so an empty field gives an empty string, not null.
        dialog.ActionButton("General.Ok", Palette.Green, textSize: 34).Bottom(230, 80, y: 34).Clicked += () => answer.TrySetResult(field.Text);
        dialog.CloseButton().Clicked += () => answer.TrySetResult(null);
        field.Write();
        try { return await answer.Task; }
        finally { question.Destroy(); }
    }
}

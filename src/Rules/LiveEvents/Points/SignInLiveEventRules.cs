/*
 * Gives a fixed number of points per sign-in, read from JSON; if the number is missing, it stays 0
 * and IsComplete is false.
 */
using Game.Missions;
using Infrastructure.Localization;

namespace Game.LiveEvents.Points;

[LiveEventKind(MissionType.SignInEvent, "daily_login_event")]
public sealed class SignInLiveEventRules : LiveEventRules
{
    public int pointsPerSignIn { get; init; }

    public override bool IsComplete => pointsPerSignIn > 0;

    public int CalculatePoints() => pointsPerSignIn;

    protected override IEnumerable<RulesHelpSectionData> Explain()
    {
        // Serves both as the section's title and as the label of its only row.
        var text = "LiveEvents.SignIn.RuleItem".Translate();
        return [new(text, [new(0, text, pointsPerSignIn)])];
    }
}

using Infrastructure.Localization;

namespace Game.LiveEvents.Points;

public sealed class SignInLiveEventRules : LiveEventRules
{
    public int pointsPerSignIn { get; init; }

    public int CalculatePoints() => pointsPerSignIn;

    protected override IEnumerable<RulesHelpSectionData> Explain()
    {
        var text = "LiveEvents.SignIn.RuleItem".Translate();
        return [new(text, [new(0, text, pointsPerSignIn)])];
    }
}

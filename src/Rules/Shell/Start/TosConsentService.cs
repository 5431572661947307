namespace Game.Shell.Start;

/// Holds the player's yes to the terms until there is a save to keep it.
public sealed class TosConsentService
{
    public bool DidConsentToTos { get; private set; }

    public void SetTosConsented() => DidConsentToTos = true;
}

namespace Game.Shell.Start;

/// Remembers that the player has accepted the terms of service, until there is a save that can store it.
public sealed class TosConsentService
{
    public bool DidConsentToTos { get; private set; }

    public void SetTosConsented() => DidConsentToTos = true;
}

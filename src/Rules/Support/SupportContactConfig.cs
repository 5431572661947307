using Infrastructure.Content;

namespace Game.Support;

/// Who answers players. Without an address nobody does, and the game says so.
[Table("shell/support.json", IsReadAlone = true)]
public sealed class SupportContactConfig
{
    public string Address { get; set; } = "";
    public string Reader { get; set; } = "";

    public bool HasReader => Address != "";
    public string Recipient => Reader == "" || !HasReader ? Address : $"{Reader} <{Address}>";
}

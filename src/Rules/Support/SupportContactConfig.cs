using Infrastructure.Content;

namespace Game.Support;

/// The e-mail address of customer support. Without one, the game tells players that there is no support.
[Table("shell/support.json", IsReadAlone = true)]
public sealed class SupportContactConfig
{
    public string Address { get; set; } = "";
    public string Reader { get; set; } = "";

    public bool HasReader => Address != "";
    public string Recipient => Reader == "" || !HasReader ? Address : $"{Reader} <{Address}>";
}

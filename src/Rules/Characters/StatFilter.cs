namespace Game.Characters;

/// The sources that are included when a stat is computed.
[Flags]
public enum StatFilter
{
    Progression = 1,
    Artifacts = 2,
    PillarsOfPower = 4,
    RuzOri = 8,
    Auras = 16,
    Statuses = 32,
    Traits = 64,
    Talents = 128,

    Player = PillarsOfPower | RuzOri,
    PreContext = Progression | Artifacts | Player | Auras,
    Context = Statuses | Traits | Talents,
    NoProgression = All & ~Progression,
    All = PreContext | Context,
}

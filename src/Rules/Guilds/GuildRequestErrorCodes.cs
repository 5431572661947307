namespace Game.Guilds;

/// The server's reasons for rejecting a guild request. The values must match GuildFunctionErrorCodes.
public static class GuildRequestErrorCodes
{
    public const int PermissionDenied = 1, MissingId = 2, InvalidParam = 5;
    public const int NameAlreadyExist = 501, NameIsOffensive = 502, GuildDoesNotExist = 503, AlreadyInGuild = 504, NotAMember = 505, RequirementsNotMet = 506,
        GuildIsFull = 507, InvalidJoinRequest = 508, TagIsOffensive = 510, InvalidRankChange = 511, InviteAlreadySent = 512, TargetAlreadyInGuild = 513;
}

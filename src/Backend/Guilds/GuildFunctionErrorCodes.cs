namespace Backend.Guilds;

/// Error codes of the guild functions. The client has the same values in GuildRequestErrorCodes.
static class GuildFunctionErrorCodes
{
    public const int NameTaken = 501, NameOffensive = 502, NoGuild = 503, HasGuild = 504, NotAMember = 505, TooWeak = 506, Full = 507, NoRequest = 508,
        TagOffensive = 510, WrongRank = 511, Invited = 512, TargetHasGuild = 513;
}

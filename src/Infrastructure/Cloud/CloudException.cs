/*
 * Carries a numeric code beside the message, so that handlers can tell failures apart.
 */
namespace Infrastructure.Cloud;

public sealed class CloudException(int code, string message) : Exception(message)
{
    public const int PermissionDenied = -3, Unavailable = -10, ObjectNotFound = -13010, InvalidCredential = 4, CredentialAlreadyInUse = 10;

    public int Code => code;
}

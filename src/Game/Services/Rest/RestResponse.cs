namespace Game.Services;

/// <param name="Status">The HTTP status; 0 when no reply came.</param>
/// <param name="textData">The body of the reply.</param>
/// <param name="ErrorDescription">Why no reply came.</param>
public sealed record RestResponse(int Status, string textData, string? ErrorDescription)
{
    public bool HasError => ErrorDescription != null;
}

public sealed record RestStatus(ERestStatus Status, string ErrorDescription)
{
    public static RestStatus Create(int code, string errorText) =>
        new(Enum.IsDefined((ERestStatus)code) ? (ERestStatus)code : ERestStatus.UnknownError, errorText);
}

public enum ERestStatus
{
    WrongResponseFormatError = -2,
    ServerNotAvailableError = -1,
    Success = 200,
    BadRequestError = 400,
    UnauthorizedError = 401,
    ForbiddenError = 403,
    NotFoundError = 404,
    UnknownError = 405,
}

/*
 * Translates the backend's sign-up errors into outcomes, and outcomes into texts for the player.
 * EsportsSignUp picks the table that fits its request, and itself supplies eSuccess and
 * eNoInternet, which no error code leads to.
 */
using Game.Backend;
using static Game.Lobby.OtpResponseTypeEnum;

namespace Game.Lobby;

/// <summary>How a step of the sign-up has ended.</summary>
public enum OtpResponseTypeEnum
{
    eSuccess,
    eNoInternet,
    eOtpExpire,
    eInvalidOtpInput,
    eOtpGenerateFail,
    eUserNameAlreadyTaken,
    eMobileAlreadyRegistered,
    eInvalidMobileNumber,
    eServerError,
    eParameterMissing,
}

internal static class OtpOutcomes
{
    /// <summary>
    /// Several codes can share an outcome: 5000006, 5000010 and 5000014 all end as
    /// KEY_ESPORTS_NUMBER_TAKEN.
    /// </summary>
    public static OtpResponseTypeEnum OfCodeRequest(GWException error) => error.err_code switch
    {
        5000006 or 5000010 or 5000014 => eMobileAlreadyRegistered,
        5000007 => eOtpGenerateFail,
        5000008 => eParameterMissing,
        5000011 => eInvalidMobileNumber,
        5000013 => eUserNameAlreadyTaken,
        _ => eServerError,
    };

    /// <summary>
    /// Knows only the codes of its own step: 5000007 gives eOtpGenerateFail above, but eServerError
    /// here.
    /// </summary>
    public static OtpResponseTypeEnum OfVerification(GWException error) => error.err_code switch
    {
        5000009 => eInvalidOtpInput,
        5000015 => eOtpExpire,
        _ => eServerError,
    };

    /// <summary>
    /// Meant for failures: eSuccess has no arm, so it would get the same general text as
    /// eServerError.
    /// </summary>
    public static LocalizationKey Text(this OtpResponseTypeEnum outcome) => outcome switch
    {
        eNoInternet => "KEY_ESPORTS_NO_INTERNET",
        eOtpExpire => "KEY_ESPORTS_OTP_EXPIRED",
        eInvalidOtpInput => "KEY_ESPORTS_OTP_INVALID",
        eOtpGenerateFail => "KEY_ESPORTS_OTP_FAILED",
        eUserNameAlreadyTaken => "KEY_ESPORTS_NAME_TAKEN",
        eMobileAlreadyRegistered => "KEY_ESPORTS_NUMBER_TAKEN",
        eInvalidMobileNumber => "KEY_ESPORTS_NUMBER_INVALID",
        eParameterMissing => "KEY_ESPORTS_FIELD_MISSING",
        _ => "KEY_ESPORTS_WENT_WRONG",
    };
}

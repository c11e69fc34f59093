/*
 * Sends the sign-up's requests to the backend and brings each reply back as an outcome. Without a
 * verified connection the caller is answered before the method returns, and nothing is sent.
 * Otherwise the reply is awaited under the shared Tag, errors are translated by OtpOutcomes, and
 * the answer is passed on only while the asker is alive. Ask does this for both code requests;
 * VerifyOtp has its own version, as its reply carries no code and also changes the tournament.
 */
using Game.Backend;
using Game.Services;
using Hub = Game.Backend.Events.PvpEsportsTournament;

namespace Game.Lobby;

/// <summary>The three questions of the sign-up. Each is answered once, unless the asker is gone by then.</summary>
internal static class EsportsSignUp
{
    private const string Tag = "TAG_PVP_ESPORTS_OTP";

    public static void RequestForOtp(string number, string name, Component asker, Action<OtpResponseTypeEnum, PvpEsportsTournamentOtp> answered) =>
        Ask(Hub.OnOtpServiceRequested, Hub.OnOtpServiceRequestedFailed, asker, answered, () => GWHelper.Instance.RequestForOtp(number, name, Tag));

    public static void RequestForResendOtp(Component asker, Action<OtpResponseTypeEnum, PvpEsportsTournamentOtp> answered) =>
        Ask(Hub.OnOtpServiceResendRequested, Hub.OnOtpServiceResendRequestedFailed, asker, answered, static () => GWHelper.Instance.RequestForResendOtp(Tag));

    public static void VerifyOtp(uint otp, Component asker, Action<OtpResponseTypeEnum> answered)
    {
        if (!InternetReachabilityVerifier.IsVerified)
        {
            answered(OtpResponseTypeEnum.eNoInternet);
            return;
        }
        // The listeners are set up before the request goes out, so that even an immediate reply
        // finds them.
        OneReply.Await(Hub.OnOtpServiceVerifyRequested, Hub.OnOtpServiceVerifyRequestedFailed, Tag, () => Answer(OtpResponseTypeEnum.eSuccess), error => Answer(OtpOutcomes.OfVerification(error)));
        GWHelper.Instance.VerifyOtp(otp, Tag);

        void Answer(OtpResponseTypeEnum outcome)
        {
            // Done before looking at the asker: the player is registered even if the popup has
            // gone, and MayRegister has to turn false for the main screen. Without a running
            // tournament nothing is marked.
            if (outcome == OtpResponseTypeEnum.eSuccess)
                PvpEsportsFrameworkManager.Instance.mRunningPvpEsportsTournament?.mIsRegisteredUser = true;
            if (asker.IsAlive)
                answered(outcome);
        }
    }

    private static void Ask(
        Signal<PvpEsportsTournamentOtp, string?> success, Signal<GWException, string?> failure, Component asker,
        Action<OtpResponseTypeEnum, PvpEsportsTournamentOtp> answered, Action send)
    {
        if (!InternetReachabilityVerifier.IsVerified)
        {
            answered(OtpResponseTypeEnum.eNoInternet, default);
            return;
        }
        // A failure is passed on with a default code, so the callback has to look at the outcome
        // before it uses the code.
        OneReply.Await(success, failure, Tag, code => Answer(OtpResponseTypeEnum.eSuccess, code), error => Answer(OtpOutcomes.OfCodeRequest(error), default));
        send();

        void Answer(OtpResponseTypeEnum outcome, PvpEsportsTournamentOtp code)
        {
            if (asker.IsAlive)
                answered(outcome, code);
        }
    }
}

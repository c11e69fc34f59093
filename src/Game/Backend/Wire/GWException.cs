using System.Text.Json.Nodes;

namespace Game.Backend;

/// <summary>What every failure event carries.</summary>
public sealed class GWException(int code, string str, string msg, JsonNode? extraData = null)
    : Exception($"GWException(code: {code}, err_str: {str}, err_msg: {msg})")
{
    public const int NoNetworkCode = -10;
    public const int ServerErrorCode = -20;
    public const int NoProfileCode = 1100001;
    public const int BannedCode = 1100007;
    public const int UserExistsCode = 1100010;

    /// <summary>The server has understood the request and will never do it.</summary>
    private const int FirstRefusal = 4000000;
    private const int LastRefusal = 4000099;

    public int err_code { get; } = code;

    public string err_str { get; } = str;

    public string err_msg { get; } = msg;

    public JsonNode? extra_data { get; } = extraData;

    public bool IsMaintenance { get; init; }

    /// <summary>What went wrong on the way to the server.</summary>
    public Exception? Cause { get; init; }

    /// <summary>The server doesn't know the token: it was restored from a copy, or has given out too many since.</summary>
    public bool IsTokenUnknown => err_str == "ERR_NOT_SIGNED_IN";

    /// <summary>A newer game has been here, and this one doesn't understand what it has left.</summary>
    public bool IsOfNewerGame => err_str == "ERR_NEWER_DATABASE";

    /// <summary>Asking again is of no use.</summary>
    public bool IsFinal => err_code is >= FirstRefusal and <= LastRefusal;

    /// <summary>The server wasn't reached, or can't say anything now.</summary>
    public bool IsUnanswered => err_code is NoNetworkCode or ServerErrorCode;

    public static GWException NoNetwork(Exception? cause = null) => new(NoNetworkCode, "E_NO_NETWORK", "No network connection available.") { Cause = cause };

    public static GWException ServerError(string message) => new(ServerErrorCode, "E_SERVER_ERROR", message);

    public static GWException Unreadable() => ServerError("Invalid JSON in output");

    public override string ToString() => Message;
}

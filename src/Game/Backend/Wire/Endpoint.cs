namespace Game.Backend;

public enum REQ_TYPE
{
    HTTP_GET,
    HTTP_POST,
    HTTP_PUT,
    HTTP_DELETE,
}

/// <summary>Under which address a request goes.</summary>
public enum Api
{
    Game,
    GameWithoutAppId,
    V1,
}

public enum Envelope
{
    /// <summary>A status word, and an error object beside it; the payload is the whole reply.</summary>
    V1,

    /// <summary>The payload under "data", the outcome under "status".</summary>
    V2,
}

/// <summary>How a request says who sends it.</summary>
public enum Proof
{
    /// <summary>The token of the sign-in.</summary>
    Token,

    /// <summary>The secrets of this machine and of its club account, and the token when there is one.</summary>
    Credentials,
    None,
}

/// <summary>One thing that can be asked of the server.</summary>
/// <param name="Name">For the log, which never sees an address.</param>
/// <param name="Path">"{0}", "{1}" … stand for the parts that each request brings.</param>
public sealed record Endpoint(string Name, REQ_TYPE Method, string Path, Api Api = Api.Game, Proof Proof = Proof.Token)
{
    public Envelope Envelope { get; init; } = Api == Api.V1 ? Envelope.V1 : Envelope.V2;

    /// <summary>Hears when it fails. The rows of the further modules name it; elsewhere it comes with each request.</summary>
    public Signal<GWException, string?>? Failed { get; init; }

    public static Endpoint Get(string path, Signal<GWException, string?>? failed = null) => new(path, REQ_TYPE.HTTP_GET, path, Api.V1) { Failed = failed ?? new() };

    public static Endpoint Post(string path, Signal<GWException, string?>? failed = null) => new(path, REQ_TYPE.HTTP_POST, path, Api.V1) { Failed = failed ?? new() };
}

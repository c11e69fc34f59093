namespace Game.Backend;

/// <summary>Whether the server answers. Every exchange with it tells; the network card is never asked.</summary>
public sealed class InternetReachabilityVerifier : Singleton<InternetReachabilityVerifier>
{
    private const float SecondsBetweenTries = 5;
    private const int FirstServerFault = 500;

    public readonly Signal<Status> statusChangedDelegate = new();

    private double nextTry = double.MaxValue;
    private Status way = Status.PendingVerification;
    private Status booking = Status.NetVerified;

    public enum Status
    {
        Offline,
        PendingVerification,
        Error,
        Mismatch,
        NetVerified,
    }

    /// <summary>The server answers at the moment, and books what is written.</summary>
    public static bool IsVerified => Instance.status == Status.NetVerified;

    /// <summary>The game's own server is always reached. When it fails, the disk is full or locked.</summary>
    public static bool IsDiskRefusing => ServerLink.Current is { IsOwn: true } && Instance.status == Status.Error;

    public Status status { get; private set; } = Status.PendingVerification;

    /// <summary>Asks now; the status is pending until the answer. A write that has failed is tried again, and is part of the answer.</summary>
    public void forceReverification()
    {
        way = Status.PendingVerification;
        if (booking != Status.NetVerified && GWManager.User?.Writes is { IsBusy: true } writes)
        {
            booking = Status.PendingVerification;
            writes.TryAgain();
        }
        Judge();
        Ask();
    }

    internal void Note(Transfer outcome)
    {
        way = outcome switch
        {
            { Error.err_code: GWException.NoNetworkCode } => Status.Offline,
            { Error: not null } or { Status: >= FirstServerFault } => Status.Error,
            _ => Status.NetVerified,
        };
        nextTry = way == Status.NetVerified ? double.MaxValue : Clocks.Screen.Now + SecondsBetweenTries;
        Judge();
    }

    /// <summary>With a full disk or in maintenance a server still tells the time. The player isn't online until it books again.</summary>
    internal void NoteWrites(bool areBooked)
    {
        booking = areBooked ? Status.NetVerified : Status.Error;
        Judge();
    }

    protected override void Started()
    {
        if (status == Status.PendingVerification)
            Ask();
    }

    protected override void Tick()
    {
        if (Clocks.Screen.Now >= nextTry && ServerLink.Current != null)
            Ask();
    }

    // Past the events: nobody is to hear of a failure that he hasn't asked for.
    private void Ask()
    {
        nextTry = double.MaxValue;
        GWManager.instance.Send(new BaseRequest(Endpoints.CurrentTime, null).CreateMessage(), static _ => { });
    }

    private void Judge()
    {
        var next = way == Status.NetVerified ? booking : way;
        if (next == status)
            return;
        status = next;
        statusChangedDelegate.Raise(next);
    }
}

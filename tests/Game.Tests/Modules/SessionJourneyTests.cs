/*
 * Plays matches between Anna and Bob, who share one process: Play swaps which of them the running
 * game belongs to. A player who comes back goes through Return, which makes a GWSession from its
 * id alone and joins again to fill it from the server. What the other did meanwhile arrives when
 * PollNotifications is called, and it changes the sessions in the player's active_sessions. The
 * last test needs no server replies and feeds a record straight to GWSession.update.
 */
using Game.Backend;
using Game.Backend.Sessions;
using Game.Tests.Account;
using static Game.Tests.Modules.TwoPlayers;
using Hub = Game.Backend.Events;

namespace Game.Tests.Modules;

/// <summary>Two players and the matches that they play in turns, at the real server.</summary>
public sealed class SessionJourneyTests : IDisposable
{
    /// <summary>
    /// Names Bob by his identity without logging him in. It can be compared with a user that a
    /// reply brings, because GWUser equality goes by identity and not by object.
    /// </summary>
    private static readonly GWUser ToBob = new("guest", Bob);

    private readonly TwoPlayers players = new();

    public void Dispose() => players.Dispose();

    [Fact]
    public void The_turn_goes_round_and_the_news_keeps_the_other_in_step()
    {
        var anna = players.Play(Anna);
        GWSession? session = null;
        Hub.Sessions.OnNewSessionCreated.Add((_, _, made, _) => session = made);
        players.Succeed(() => GWSession.Create(anna, new Dictionary<string, string> { ["ground"] = "Lords" }));
        // The creator has the first turn, and the session in the event is the very object kept in
        // active_sessions, so later changes show in both.
        Assert.Equal(("play", "Lords", true), (session!.getStateForUser(anna), session.attribs["ground"], ReferenceEquals(session, anna.active_sessions[session.sess_id])));

        var bob = players.Play(Bob);
        var bobs = new GWSession(session.sess_id, bob);
        // Knowing the id is not enough: until Bob has joined, the server answers his action as if
        // there were no such session.
        players.Fail("ERR_NOT_FOUND", () => bobs.PostAction(bob, "peek"));
        players.Succeed(() => bobs.JoinSession(bob));
        // Joining again is allowed and adds no second entry: there are still two states, "play"
        // for Anna and "waiting" for Bob.
        players.Succeed(() => bobs.JoinSession(bob));
        Assert.Equal(["play", "waiting"], bobs.users.Values);
        Assert.Same(bob, bobs.users.Keys.Last());
        GWManager.instance.WaitForReplies();

        var annas = Return(Anna, session.sess_id);
        GWUser? next = null;
        Hub.Sessions.OnUserActionSubmitted.Add((_, user, _, _) => next = user);
        // Posting an action also passes the turn on, and the event names the player who is next.
        players.Succeed(() => annas.Session.PostAction(annas.User, "sweep", new Dictionary<string, string> { ["runs"] = "4" }, 4));
        Assert.Equal((true, "waiting", "play"), (next!.Equals(ToBob), annas.Session.getStateForUser(annas.User), annas.Session.getStateForUser(ToBob)));

        var back = Return(Bob, session.sess_id);
        // Bob's copy was loaded after Anna's action and already has the turn right. It is set
        // wrong here on purpose, so that only the polled message can put it right again.
        back.Session.MoveTurn(new("guest", Anna));
        GWNotificationMessage? action = null;
        Hub.Notifications.OnNotificationMsgsReceived.Add((messages, _) => action = messages.Find(static message => message.type == GWMsgType.MSG_TYPE_USER_ACTION));
        players.Succeed(static () => GWManager.PollNotifications(onetime: true, null));
        Assert.Equal(("sweep", "play", "waiting"), (action!.custom_attrs["action_str"], back.Session.getStateForUser(back.User), back.Session.getStateForUser(new("guest", Anna))));

        players.Succeed(() => back.Session.SwitchTurn(back.User));
        Assert.Equal("waiting", back.Session.getStateForUser(back.User));
        players.Succeed(() => back.Session.UpdateAttribs(back.User, new Dictionary<string, string> { ["ground"] = "Eden" }));
        players.Succeed(() => back.Session.LeaveSession(back.User));

        annas = Return(Anna, session.sess_id);
        // Bob's change of the ground and Anna's score of 4 outlive his leaving, which takes only
        // his entry from the users.
        Assert.Equal(("Eden", 1, 4f), (annas.Session.attribs["ground"], annas.Session.users.Count, annas.Session.getSessScoreForUser(annas.User)!.score));
        (List<string> closed, Dictionary<string, GWException> failed) = ([], []);
        Hub.Sessions.OnBulkSessionsClosed.Add((done, others, _) => (closed, failed) = (done, others));
        // The id given twice is reported closed once. The unknown one ends up among the failures
        // by id, while the call as a whole still succeeds.
        players.Succeed(() => GWSession.BulkClose(annas.User, [session.sess_id, "unknown", session.sess_id]));
        Assert.Equal([session.sess_id], closed);
        Assert.Equal(["unknown"], failed.Keys);
        Assert.Empty(annas.User.active_sessions);
    }

    [Fact]
    public void A_closed_session_is_over_for_the_other_too()
    {
        var anna = players.Play(Anna);
        players.Succeed(() => GWSession.Create(anna));
        var id = anna.active_sessions.Keys.Single();
        var back = Return(Bob, id);
        players.Play(Anna);
        // Anna can close with a session that was made from the id alone and never joined.
        players.Succeed(() => new GWSession(id).Close(GWManager.User!));
        var bob = players.Play(Bob);
        // Bob's new login starts without the session, so his earlier object is put back for the
        // news to update. The lookup by the new user works below because the keys compare by
        // identity.
        bob.active_sessions[id] = back.Session;
        players.Succeed(static () => GWManager.PollNotifications(onetime: true, null));
        Assert.Equal(("game_over", true), (back.Session.users[bob], back.Session.end_time_timestamp > 0));
    }

    [Fact]
    public void A_challenge_is_answered_and_both_hear_who_has_won()
    {
        var anna = players.Play(Anna);
        var before = anna.profile_scores.scores.Count;
        players.Succeed(() => GWSession.NewChallenge(anna, ToBob, 42, new Dictionary<string, string> { ["ground"] = "Lords" }));
        Assert.Equal(42, anna.active_sessions.Values.Single().getRoundScoreForUser(anna)!.score);

        var bob = players.Play(Bob);
        // The poll is what puts the challenge among Bob's active sessions, with Anna's score and
        // extras already in it.
        players.Succeed(static () => GWManager.PollNotifications(onetime: true, null));
        var challenge = bob.active_sessions.Values.Single();
        var rival = challenge.getRoundScoreForUser(new("guest", Anna))!;
        Assert.Equal((42f, "Lords", "play"), (rival.score, rival.extra["ground"], challenge.getStateForUser(bob)));
        string? result = null;
        Hub.Sessions.OnChallengeReplied.Add((_, _, told, _) => result = told);
        // 57 beats Anna's 42, hence "win". A second reply is refused, and the session score stays
        // at 57.
        players.Succeed(() => challenge.ReplyChallenge(rival.user!, 57));
        players.Fail("ERR_NOT_FOUND", () => challenge.ReplyChallenge(rival.user!, 99));
        players.Succeed(() => GWSession.BulkClose(bob, [challenge.sess_id]));
        Assert.Empty(bob.active_sessions);
        Assert.Equal(("win", 57f), (result, challenge.getSessScoreForUser(bob)!.score));
        // Records a finished match without a session to play: Bob's 10 against Anna's 0.5.
        players.Succeed(() => GWSession.NewCompletedSession(bob, new("guest", Anna), 10, 0.5, SessionResult.WIN, "7"));

        anna = players.Play(Anna);
        var results = new List<object?>();
        // Anna's messages carry two kinds of data: the answered challenge has its result as an
        // enum value, the completed match a history record with text. Both are losses from her
        // side, 42 against 57 and 0.5 against 10.
        Hub.Notifications.OnNotificationMsgsReceived.Add((messages, _) => results.AddRange(messages.Select(message =>
            message.data is GWSession answered ? answered.round_scores[anna].result : (object?)(message.data as GWHistoryRecord)?.result)));
        players.Succeed(static () => GWManager.PollNotifications(onetime: true, null));
        Assert.Equal([SessionResult.LOSS, "loss"], results);
        players.Succeed(() => new GWSession(challenge.sess_id).Close(anna));

        (List<GWHistoryRecord> records, long next) = ([], 0);
        Hub.UserProfile.OnHistoryRetrieved.Add((_, page, start, _) => (records, next) = (page, start));
        // With one record a page, the newest match comes first and the next start is 1. Scores are
        // turned to the reader's side: Bob's 10 is oppn_score here.
        players.Succeed(() => anna.FetchHistory(0, 1, SortOrder.SORT_DESC, null));
        var newest = records.Single();
        Assert.Equal((0.5, 10, "7", true, 1), (newest.my_score, newest.oppn_score, newest.league_id, newest.creator!.Equals(ToBob), next));
        // The start from the first page leads to the older match, and a next of 0 tells that no
        // more follow.
        players.Succeed(() => anna.FetchHistory(next, 5, SortOrder.SORT_DESC, null));
        Assert.Equal((42, 57, 0), (records.Single().my_score, records[0].oppn_score, next));
        Assert.Equal(before, anna.profile_scores.scores.Count);
    }

    [Fact]
    public void A_member_who_shares_no_identity_gets_nobody_elses_score_and_an_empty_turn_is_nobodys()
    {
        var session = new GWSession("s", new GWUser("guest", Anna));
        session.update(System.Text.Json.Nodes.JsonNode.Parse("""
            {"start_time":null,"start_time_timestamp":null,"end_time":null,"end_time_timestamp":null,"attribs":null,
             "users":[{"deviceid":"anna","scores":{},"state":"play"},{"fbid":"b1","scores":{},"state":null}],
             "session_scores":[{"user":{"fbid":"b1"},"score":7,"xp":"odd"},{"user":{"email":"x"},"score":9}],
             "round_scores":[{"user":{"attribs":{"fbid":"b1"},"creator":true},"score":3,"result":"wIn"}]}
            """)!);
        // An empty user matches no member, so nobody gets the turn: Anna goes from "play" to
        // "waiting", and Bob, whose state is null, reads as "unknown".
        session.MoveTurn(new());
        var bob = new GWUser("fb", "b1");
        Assert.Equal(["waiting", "unknown"], session.users.Values);
        // The score under the e-mail matches no member and is dropped, which leaves one. The XP
        // that is no number does not stop the reading, "wIn" is read whatever its case, and the
        // identity nested under attribs is found as well.
        Assert.Equal((1, 7f, SessionResult.WIN, true), (session.session_scores.Count, session.getSessScoreForUser(bob)!.score, session.getRoundScoreForUser(bob)!.result, session.current_initiator!.Equals(bob)));
    }

    // A game that starts again has lost its records, and joins again to have them.
    private (GWUser User, GWSession Session) Return(string name, string id)
    {
        var user = players.Play(name);
        // The new session knows only its id. Joining again brings in the users, turn and scores
        // that the caller reads.
        var session = new GWSession(id, user);
        players.Succeed(() => session.JoinSession(user));
        players.Succeed(static () => Visitor.Pass(0.1));
        return (user, session);
    }
}

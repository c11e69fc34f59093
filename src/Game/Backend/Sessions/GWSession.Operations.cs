/*
 * Sends what a player does with sessions to the server and applies the answers. Each method that
 * talks to the server itself builds a request from a row of SessionRows and gives it a callback;
 * state is changed there, not when the method is called, and the event is raised last, so
 * listeners see the new state. The sessions are shared through the user's active_sessions.
 * AddChallenge, ResultsOf and TakeRound hold what several of the calls have in common.
 */
using System.Text.Json.Nodes;
using static Game.Backend.Sessions.SessionResult;
using Hub = Game.Backend.Events.Sessions;

namespace Game.Backend.Sessions;

/// <content>What can be asked of the server about sessions.</content>
public sealed partial class GWSession
{
    private const string Attribute = "attrib:";
    private const string Custom = "custom:";

    /// <summary>
    /// Returns nothing: the session exists only once the reply is read, and listeners get it from
    /// the event.
    /// </summary>
    public static void Create(
        GWUser owner, IReadOnlyDictionary<string, string>? sess_attrs = null, bool turn_based = true, bool auto_switch_turn = true, string? league_id = null,
        string? TAG = null) =>
        SessionRows.New.Ask(TAG, owner)
            .AddField("turn_based", turn_based ? 1 : 0).AddField("has_rounds", 1).AddField("auto_switch_turn", auto_switch_turn ? 1 : 0)
            .AddIfGiven("league_id", league_id).AddEach(Attribute, sess_attrs)
            .Execute(data =>
            {
                // The owner is passed in so that update finds him again and uses this very object
                // as the member's key.
                var session = new GWSession(data.Need("session").Need("sess_id").Text(), owner);
                session.update(data.Need("session"));
                owner.active_sessions[session.sess_id] = session;
                Hub.OnNewSessionCreated.Raise(owner, session.sess_id, session, TAG);
            });

    public static void BulkClose(GWUser user, IReadOnlyList<string> sess_ids, string? TAG = null) =>
        SessionRows.CloseSeveral.Ask(TAG, user).AddIfGiven("sessions", new JsonArray([.. sess_ids.Select(static id => (JsonNode)id)])).Execute(data =>
        {
            var failed = new Dictionary<string, GWException>();
            foreach (var request in (data?["failed_requests"]).Elements())
                failed[request.Need("sess_id").Text()] = BaseResponse.ErrorOf(request.Need("error"));
            // Whatever the server didn't name as failed counts as closed. Asked for a, b and a
            // with b failed, closed is just a, and b stays in active_sessions.
            var closed = sess_ids.Distinct().Where(id => !failed.ContainsKey(id)).ToList();
            closed.ForEach(id => user.active_sessions.Remove(id));
            Hub.OnBulkSessionsClosed.Raise(closed, failed, TAG);
        });

    public static void NewChallenge(
        GWUser sender, GWUser oppn, float score, IReadOnlyDictionary<string, string>? custom_attribs = null, bool generate_notification = true, string? TAG = null) =>
        AddChallenge(SessionRows.NewChallenge.Ask(TAG, sender), oppn, score, custom_attribs, generate_notification).ExecuteBehindWrites(sender, data =>
        {
            var id = data.Need("sess_id").Text();
            // The answer may name a session that is already held. That object is then updated, so
            // references to it stay good, and its members keep their states.
            if (!sender.active_sessions.TryGetValue(id, out var session))
            {
                session = new(id, sender);
                // Both must be members before TakeBoth and TakeRound, as ScoreOf throws for
                // somebody who isn't.
                session.AddMember(sender, data.Need("states").Need("you").Text());
                session.AddMember(oppn, data.Need("states").Need("oppn").Text());
            }
            // Without states only the session scores are taken; each member's state stays as it
            // stands.
            session.TakeBoth(sender, oppn, states: null, data.Need("sess_scores"));
            // The round gets the score the caller passed, not one from the reply.
            session.TakeRound(sender, score, data);
            sender.active_sessions[id] = session;
            Hub.OnNewChallengeSent.Raise(session, sender, TAG);
        });

    /// <summary>A match that both have played already.</summary>
    public static void NewCompletedSession(
        GWUser sender, GWUser oppn, double my_score, double oppn_score, SessionResult result, string? league_id = null, bool is_reply = false,
        IReadOnlyDictionary<string, string>? custom_attribs = null, bool generate_notification = true, string? TAG = null) =>
        SessionRows.NewCompleted.Ask(TAG, sender).AddUser(oppn, "oppn:")
            .AddField("my_score", ModuleRequest.Digits(my_score)).AddField("result", result.ToString().ToLowerInvariant())
            .AddField("oppn_score", oppn_score == 0 ? "null" : ModuleRequest.Digits(oppn_score))
            .AddIfSet("send_notification", generate_notification).AddIfSet("reply", is_reply).AddIfFilled("league_id", league_id).AddEach(Custom, custom_attribs)
            .ExecuteBehindWrites(sender, data =>
            {
                // The result is told from the sender's side: "win" gives him WIN and the opponent
                // LOSS. Anything but "win" or "loss", null included, is a tie for both.
                var (own, others) = ResultsOf(data.NeedTextOrNull("result"));
                // This session isn't entered in active_sessions, so the event is the way to get
                // hold of it.
                var session = new GWSession(data.Need("sess_id").Text(), sender) { current_initiator = sender, league_id = data!["league_id"]?.Text() };
                session.AddMember(sender, data.Need("states").Need("you").Text(), own);
                session.AddMember(oppn, data.Need("states").Need("oppn").Text(), others);
                session.TakeBoth(sender, oppn, states: null, data.Need("sess_scores"));
                session.TakeRound(sender, data.Need("score").Need("you").Number(), data);
                // TakeRound covers the sender only, so the opponent's side of "score" is taken
                // here.
                session.ScoreOf(session.round_scores, oppn).update(data["score"]!["oppn"]);
                session.update_times(data);
                Hub.OnNewCompletedSessionSent.Raise(session, sender, own, is_reply, TAG);
            });

    public void ReplyChallenge(
        GWUser oppn, float score, IReadOnlyDictionary<string, string>? custom_attribs = null, bool generate_notification = true, string? TAG = null)
    {
        // A session made without a user throws here, before a request is sent.
        var sender = user ?? throw new InvalidOperationException("Nobody of this session can reply.");
        AddChallenge(SessionRows.ReplyToChallenge.Ask(TAG, sess_id, sender), oppn, score, custom_attribs, generate_notification).ExecuteBehindWrites(sender, data =>
        {
            // The opponent must already be a member, otherwise ScoreOf throws and neither the
            // round nor the event follows.
            TakeBoth(sender, oppn, states: null, data.Need("sess_scores"));
            // Unlike in NewChallenge, the score comes from the reply and not from the argument.
            TakeRound(sender, data.Need("score").Need("you").Number(), data);
            ScoreOf(round_scores, oppn).update(data!["score"]!["oppn"]);
            Hub.OnChallengeReplied.Raise(this, sender, data.NeedTextOrNull("result"), TAG);
        });
    }

    public void PostAction(
        GWUser user, string action, IReadOnlyDictionary<string, string>? custom_data = null, double? score = null, string? result = null, bool switch_turn = true,
        bool send_notification = true, string? TAG = null) =>
        SessionRows.Act.Ask(TAG, sess_id, user)
            .AddField("action", action).AddIfGiven("score", score is { } number ? ModuleRequest.Digits(number) : null).AddIfGiven("result", result)
            .AddField("switch_turn", switch_turn ? 1 : 0).AddField("send_notification", send_notification ? 1 : 0).AddEach(Custom, custom_data)
            .Execute(data =>
            {
                // A reply without "next_turn" leaves the turn where it is, and listeners get null
                // for the next player.
                var next = data?["next_turn"] is { } person ? UserReader.Person(person) : null;
                if (next != null)
                    MoveTurn(next);
                Hub.OnUserActionSubmitted.Raise(action, next, custom_data, TAG);
            });

    public void Close(GWUser user, string? TAG = null) => SessionRows.Close.Ask(TAG, sess_id, user).Execute(_ =>
    {
        // Only the list of the user passed in loses the session; the object itself keeps its data
        // and goes to the listeners.
        user.active_sessions.Remove(sess_id);
        Hub.OnSessionClosed.Raise(this, TAG);
    });

    public void UpdateAttribs(GWUser sender, IReadOnlyDictionary<string, string> attribs, bool send_notification = false, string? TAG = null) =>
        SessionRows.UpdateAttributes.Ask(TAG, sess_id, sender).AddIfSet("send_notification", send_notification).AddEach(Attribute, attribs).Execute(_ =>
        {
            // The caller's dictionary is read again here, after the server has agreed, so it
            // shouldn't be changed in between. Names it doesn't mention keep their values.
            update_attribs(attribs);
            Hub.OnSessionAttribsUpdated.Raise(this, TAG);
        });

    public void JoinSession(GWUser user, string? TAG = null) => SessionRows.Join.Ask(TAG, sess_id, user).Execute(data =>
    {
        if (data?["session"] is { } session)
        {
            update(session);
            // If another object is already held under this id, it stays, and this one is updated
            // without being entered.
            user.active_sessions.TryAdd(sess_id, this);
        }
        Hub.OnSessionJoined.Raise(TAG);
    });

    public void LeaveSession(GWUser user, string? TAG = null) => SessionRows.Leave.Ask(TAG, sess_id, user).Execute(_ => Hub.OnSessionLeft.Raise(TAG));

    /// <param name="next">Without one the server chooses.</param>
    public void SwitchTurn(GWUser user, GWUser? next = null, string? TAG = null)
    {
        var request = SessionRows.SwitchTurn.Ask(TAG, sess_id, user);
        (next == null ? request : request.AddUser(next, "next:")).Execute(data =>
        {
            // If the server chose, an empty user is filled from the reply; otherwise the caller's
            // own object takes the attributes. That has to come before MoveTurn, which finds the
            // member by comparing identities.
            next ??= new();
            next.update_attribs(data.Need("next"));
            MoveTurn(next);
            Hub.OnSwitchTurnSuccess.Raise(this, next, TAG);
        });
    }

    public void PostChatMsg(GWUser sender, string msg, string? TAG = null) => GWManager.PostSessChatMsg(sender, this, msg, TAG);

    /// <summary>The sender's, and his opponent's.</summary>
    internal static (SessionResult Own, SessionResult Others) ResultsOf(string? result) => result switch
    {
        "win" => (WIN, LOSS),
        "loss" => (LOSS, WIN),
        _ => (TIE, TIE),
    };

    /// <summary>
    /// Returns the request unsent, so that each caller can add its own callback.
    /// </summary>
    private static BaseRequest AddChallenge(BaseRequest request, GWUser oppn, float score, IReadOnlyDictionary<string, string>? custom, bool isToNotify) =>
        request.AddUser(oppn, "oppn:").AddField("score", ModuleRequest.Digits(score)).AddIfSet("send_notification", isToNotify).AddEach(Custom, custom);

    private void TakeRound(GWUser sender, double score, JsonNode? reply)
    {
        sender.profile_scores.set(reply.Need("your_profile_scores"));
        // The sender must be a member; if he has no round score yet, ScoreOf makes one.
        var round = ScoreOf(round_scores, sender);
        round.score = (float)score;
        round.TakeExtra(reply!["custom"]);
    }
}

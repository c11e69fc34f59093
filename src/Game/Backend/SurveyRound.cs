using System.Text.Json.Nodes;
using static Game.Backend.REQ_TYPE;

namespace Game.Backend;

public sealed record SurveyQuestion(string Text, List<string> Answers);

/// <summary>Today's survey. The server pays for it by itself: the game learns of the gems with its next balance.</summary>
/// <param name="Questions">None when the player has answered today.</param>
public sealed record SurveyRound(int Gems, List<SurveyQuestion> Questions)
{
    private static readonly Endpoint Fetching = new("SurveyRequest", HTTP_GET, "survey");
    private static readonly Endpoint Answering = new("SurveyAnswerRequest", HTTP_POST, "survey/answer");

    /// <param name="done">Gets none when the server doesn't answer.</param>
    public static void Fetch(Action<SurveyRound?> done) => new BaseRequest(Fetching, null).Execute(
        data => done(new((int)data.Need("gems").Whole(), [.. data.Need("questions").Elements().Select(ReadQuestion)])),
        (_, _) => done(null));

    public static void Answer(IEnumerable<int> answers, Action<bool> done) =>
        new BaseRequest(Answering, null) { Body = new JsonObject { ["answers"] = new JsonArray([.. answers.Select(static answer => (JsonNode)answer)]) } }
            .Execute(_ => done(true), (_, _) => done(false));

    private static SurveyQuestion ReadQuestion(JsonNode question) =>
        new(question.Need("text").Text(), [.. question.Need("answers").Elements().Select(static answer => answer.Text())]);
}

using Game.Backend;

namespace Game.Lobby;

/// <summary>A round of the tournament, as its tab shows it: all play in the first, and the best of them stand on the lists of the others.</summary>
/// <param name="Board">The list of who has got there.</param>
public sealed record EsportsStage(string Title, string Board)
{
    public static readonly IReadOnlyList<EsportsStage> All =
    [
        new("KEY_ROUND_2_TITLE", GWManager.LBL_QUALIFIER_LB),
        new("KEY_ROUND_3_TITLE", GWManager.LBL_QUARTER_FINAL_LB),
        new("KEY_ROUND_4_TITLE", GWManager.LBL_SEMI_FINAL_LB),
        new("KEY_ROUND_5_TITLE", GWManager.LBL_FINALS_LB),
    ];
}

// What was collected in the picture's alpha darkens the ground here, towards the blue of the sky.
out vec4 result;

void main() { result = vec4(0.01, 0.02, 0.05, 1.0); }
